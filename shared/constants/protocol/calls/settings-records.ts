import type {TeamID} from '@/constants/teams/ids'
import type {IdentityVisibility, ProxyType} from '../zarnith1'

export interface Email {
  email: string
  isPrimary: boolean
  isVerified: boolean
  /** When a verification link was last sent, in seconds since the epoch; 0 for never. */
  lastVerifyEmailDate: number
  visibility: IdentityVisibility
}

export interface UserPhoneNumber {
  /** In E.164 form. */
  phoneNumber: string
  /** Somebody else has verified the number since. */
  superseded: boolean
  verified: boolean
  visibility: IdentityVisibility
}

/** Who may write to the user, or add them to a team. */
export interface ContactSettings {
  /** 1: whom the user follows; 2: also whom those follow. */
  allowFolloweeDegrees: number
  /** Also the members of the enabled `teams`. */
  allowGoodTeams: boolean
  /** Otherwise anybody may. */
  enabled: boolean
  teams?: ReadonlyArray<{enabled: boolean; teamID: TeamID}>
}

export interface ProxyData {
  addressWithPort: string
  /** The service accepts no certificate but its own. */
  certPinning: boolean
  proxyType: ProxyType
}

/** Holds a phone number in E.164 form or an e-mail address. */
export interface ContactComponent {
  email?: string
  label: string
  phoneNumber?: string
}

/** An entry of the address book, as the service gets it. */
export interface ImportedContact {
  components: ReadonlyArray<ContactComponent>
  name: string
}

/** An entry of the address book that belongs to a user. */
export interface ResolvedContact {
  /** What they were found by. */
  component: ContactComponent
  contactName: string
  username: string
}
