import {type EnumNumber, protocolEnum} from '../protocol-enum'

/** What the `code` of a failed call says. */
export const StatusCode = protocolEnum(
  null,
  // Accounts, login and devices
  'scalreadyloggedin',
  'scbadloginpassword',
  'scbadsignupusernametaken',
  'scbadusername',
  'scdeleted',
  'scdevicenoprovision',
  'scdeviceprevprovisioned',
  'scdeviceprovisionoffline',
  'scgpgunavailable',
  'scinputcanceled',
  'scinputerror',
  'sckeycorrupted',
  'sckeynomatchinggpg',
  'sckeynosecret',
  'sckeynotfound',
  'sckeysyncedpgpnotfound',
  'scnosession',
  'scnotfound',
  'sccanceled',
  'scgeneric',
  // Network
  'scapinetworkerror',
  'scgenericapierror',
  'sctimeout',
  // Sign-up, and what only has a text of its own
  'scbadloginusernotfound',
  'scbademail',
  'scbadinvitationcode',
  'scbadsignupusernamedeleted',
  'scdevicebadname',
  'scdevicenameinuse',
  'scnospaceondevice',
  'screloginrequired',
  'scstreameof',
  // Chat and teams
  'scchatnotinteam',
  'scteamreaderror',
  'scteamnotfound',
  'scteamcontactsettingsblock',
  'scidentifysummaryerror',
  'scteaminvitebadtoken',
  'scteamexists',
  'scteambadnamereserveddb',
  'scteamnameconflictswithuser',
  // Files
  'scsimplefsdirnotempty',
  'scsimplefsnameexists',
  'scsimplefsnoaccess',
  'scsimplefsnotexist',
  'scidentifiesfailed',
  'scznfsclienttimeout',
  // Profiles
  'scresolutionfailed',
  // Settings
  'scemaillimitexceeded',
  'scemailtaken',
  'scphonenumberalreadyverified',
  'scphonenumberunknown',
  'scphonenumberverificationcodeexpired',
  'scphonenumberwrongverificationcode',
  'scratelimit',
  // Encrypt, decrypt, sign and verify
  'scdecryptionerror',
  'scdecryptionkeynotfound',
  'scsigcannotverify',
  'scstreamunknown',
  'scverificationkeynotfound',
  'scwrongcryptomsgtype'
)
export type StatusCode = EnumNumber<typeof StatusCode>
