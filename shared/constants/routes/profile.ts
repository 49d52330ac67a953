/*
 * Declares the routes of a user's profile: one screen, which needs a username, and the modals that
 * lie above the tabs.
 */
import type {Question1Answer} from '@/constants/profile'
import type {SiteIconSet} from '@/constants/protocol/calls/tracking'
import type {TeamID} from '@/constants/teams/ids'
import type {PickedItem} from '@/platform/types'

export interface ProfileScreens {
  profile: {username: string}
}

export interface ProfileModals {
  profileAddToTeam: {username: string}
  profileConfirmOrPending: undefined
  profileEdit: undefined
  /** The picture of a team, if one is given, else the user's. */
  profileEditAvatar: {
    /**
     * Every field here is optional, so `ParamsOf` lets the route open with no parameters at all,
     * and its screen has to cope with `undefined`.
     */
    createdTeam?: boolean
    image?: PickedItem
    sendChatNotification?: boolean
    showBack?: boolean
    teamID?: TeamID
    wizard?: boolean
  }
  profileGenericEnterUsername: undefined
  profileGenericProofResult: undefined
  profilePgp: undefined
  profilePostProof: undefined
  profileProofsList: undefined
  profileProveEnterUsername: undefined
  profileProveWebsiteChoice: undefined
  /** `kid` is that of a PGP key. */
  profileRevoke: {icon: SiteIconSet; kid?: string; platform: string; platformHandle: string; proofId: string}
  profileShowcaseTeamOffer: undefined
  profileWotAuthor: {guiID: string; username: string}
  /**
   * Repeats the `guiID` and `username` of `profileWotAuthor` and adds the first question's answer,
   * which reaches this step through its parameters.
   */
  profileWotAuthorQ2: {guiID: string; question1Answer: Question1Answer; username: string}
  profileWotReview: {sigID: string}
}
