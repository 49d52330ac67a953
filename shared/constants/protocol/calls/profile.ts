import type {Call, Incoming} from '../wire'
import type {ProofStatus} from '../zarnith1/enums'
import type {SiteIconSet} from './tracking'

/** The part of a picture that becomes an avatar, in the picture's own pixels. */
export interface AvatarCrop {
  x0: number
  x1: number
  y0: number
  y1: number
}

/** How a site presents itself that the client has no texts for. */
export interface ProveParameters {
  buttonLabel: string
  logoBlack?: SiteIconSet | null
  logoFull?: SiteIconSet | null
  subtext: string
  /** Stands after the name of an account there. */
  suffix: string
  title: string
}

interface PgpIdentity {
  comment: string
  email: string
  username: string
}

export interface ProfileCalls {
  'zarnith.1.cryptocurrency.registerAddress': Call<{
    address: string
    force: boolean
    wantedFamily: 'bitcoin' | 'zcash'
  }>
  'zarnith.1.pgp.pgpKeyGenDefault': Call<{createUids: {ids: ReadonlyArray<PgpIdentity>; useDefault: boolean}}>
  'zarnith.1.prove.checkProof': Call<{sigID: string}, {found: boolean; status: ProofStatus}>
  'zarnith.1.prove.startProof': Call<
    {auto: boolean; force: boolean; promptPosted: boolean; service: string; username: string},
    {sigID: string}
  >
  'zarnith.1.revoke.revokeKey': Call<{keyID: string}>
  'zarnith.1.user.blockUser': Call<{username: string}>
  'zarnith.1.user.profileEdit': Call<{bio: string; fullName: string; location: string}>
  'zarnith.1.user.unblockUser': Call<{username: string}>
  'zarnith.1.user.uploadUserAvatar': Call<{crop?: AvatarCrop; filename: string}>
}

type Nothing = Record<never, never>

export interface ProfileIncoming {
  'zarnith.1.pgpUi.finished': Incoming<Nothing>
  'zarnith.1.pgpUi.keyGenerated': Incoming<{key: {key: string}}>
  'zarnith.1.pgpUi.shouldPushPrivate': Incoming<{prompt: boolean}, boolean>
  'zarnith.1.proveUi.checking': Incoming<Nothing>
  'zarnith.1.proveUi.continueChecking': Incoming<Nothing, boolean>
  'zarnith.1.proveUi.displayRecheckWarning': Incoming<Nothing>
  'zarnith.1.proveUi.okToCheck': Incoming<Nothing, boolean>
  /** `proof` is the text to post, or the address at which that is done. The answer says that it has been. */
  'zarnith.1.proveUi.outputInstructions': Incoming<{proof: string}, null>
  'zarnith.1.proveUi.outputPrechecks': Incoming<Nothing>
  'zarnith.1.proveUi.preProofWarning': Incoming<Nothing, boolean>
  'zarnith.1.proveUi.promptOverwrite': Incoming<Nothing, boolean>
  'zarnith.1.proveUi.promptUsername': Incoming<
    {parameters?: ProveParameters | null; prevError?: {code: number; desc: string} | null},
    string
  >
}
