import {StatusCode} from '@/constants/protocol/zarnith1'
import {errorCausedByUsCanceling} from '@/constants/provision'
import {webHost} from '@/constants/web-links'
import {niceError, type RPCError} from '@/engine/errors'

export type WayOut = 'home' | 'resetAccount' | 'resetPassword'
export type Sentence = string | ReadonlyArray<string | {command: string} | {text: string; to: WayOut}>

interface Explanation {
  options?: ReadonlyArray<Sentence>
  paragraphs: ReadonlyArray<Sentence>
}

const resetEntirely = {text: 'reset your account entirely', to: 'resetAccount'} as const
const login = {command: 'zarnith login'}
const hostKey = 'Login to the website and host an encrypted copy of your PGP private key'

const offline: Explanation = {
  paragraphs: [
    'The device authorization failed because this device went offline.',
    'Please check your network connection and try again.',
  ],
}

const noPrivateKey: Explanation = {
  options: [
    ['Run ', login, ' on the device with the corresponding PGP private key'],
    'Go back and authorize with another device or paper key',
    [
      'Or, if none of the above are possible, ',
      {text: 'reset your account and start fresh', to: 'resetAccount'},
    ],
  ],
  paragraphs: [
    "Sorry, your account is already established with a PGP public key, but we can't access the corresponding private key.",
  ],
}

const hasDeviceKeys: Explanation = {
  options: [
    'Go back and select a device or paper key',
    'Install Zarnith on a machine that has your PGP private key in it',
    hostKey,
    ['or, ', resetEntirely, '.'],
  ],
  paragraphs: ["You can't authorize using solely a password, since you have active device keys."],
}

const hasPGPKey: Explanation = {
  options: [
    ['Use ', login, ' on the command line to log in'],
    'Install Zarnith on a different machine that has your PGP key',
    hostKey,
    ['Or, ', resetEntirely, '.'],
  ],
  paragraphs: ["You can't authorize using a password, since you've established a PGP key."],
}

const otherUser: Explanation = {
  paragraphs: ['Is the other device using the username you expect? It seems to be different.'],
}

const cancelled: Explanation = {paragraphs: ['Login cancelled.']}

const byStatus: Readonly<Record<number, (error: RPCError) => Explanation>> = {
  [StatusCode.scapinetworkerror]: () => offline,
  [StatusCode.scbadloginpassword]: () => ({
    paragraphs: ["Looks like that's a bad password.", [{text: 'Reset your password?', to: 'resetPassword'}]],
  }),
  [StatusCode.scdeleted]: () => ({paragraphs: ['This user has been deleted.']}),
  [StatusCode.scdevicenoprovision]: () => ({
    paragraphs: [
      "You can't authorize by password, since you have established device or paper keys.",
      ['You can go back and pick a device or paper key, or ', resetEntirely, '.'],
    ],
  }),
  [StatusCode.scdeviceprevprovisioned]: () => ({
    paragraphs: [
      'You have already authorized this device.',
      "Please use 'zarnith login [username]' to log in.",
    ],
  }),
  [StatusCode.scdeviceprovisionoffline]: () => offline,
  [StatusCode.scgpgunavailable]: () => noPrivateKey,
  [StatusCode.scinputcanceled]: () => cancelled,
  [StatusCode.sckeycorrupted]: ({message}) => ({
    paragraphs: [
      message,
      'We were able to generate a PGP signature but it was rejected by the server.',
      'This often means that this PGP key is expired or unusable.',
      ['You can update your key on ', {text: webHost, to: 'home'}, '.'],
    ],
  }),
  [StatusCode.sckeynomatchinggpg]: ({fields}) =>
    fields?.some(({key, value}) => key === 'has_active_device' && value) ? hasDeviceKeys : hasPGPKey,
  [StatusCode.sckeynosecret]: () => noPrivateKey,
  [StatusCode.sckeynotfound]: () => ({
    paragraphs: [
      "Your PGP keychain has multiple keys installed, and we're not sure which one to use to authorize your account.",
      ['Please run ', login, ' on the command line to continue.'],
    ],
  }),
  [StatusCode.sckeysyncedpgpnotfound]: () => noPrivateKey,
}

/** Why a device could not be authorized, and what the user can do about it. */
export const explain = (error?: RPCError): Explanation => {
  if (!error) return {paragraphs: ['Unknown error: Please report this to us.']}
  if (errorCausedByUsCanceling(error)) return cancelled
  if (error.desc === 'Provisioner is a different user than we wanted.') return otherUser
  return byStatus[error.code]?.(error) ?? {paragraphs: [error.desc || niceError(error)]}
}
