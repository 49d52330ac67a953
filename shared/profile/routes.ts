import type {TeamID} from '@/constants/teams/ids'
import type {PickedItem} from '@/platform/types'
import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'

export interface ProfileScreens {
  profile: {username: string}
}

export interface ProfileModals {
  profileAddToTeam: {username: string}
  profileConfirmOrPending: undefined
  profileEdit: undefined
  /** The picture of a team, if one is given, else the user's. */
  profileEditAvatar: {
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
  profileRevoke: {icon: object; platform: string; platformHandle: string; proofId: string}
  profileShowcaseTeamOffer: undefined
  profileWotAuthor: {guiID: string; username: string}
  profileWotAuthorQ2: {guiID: string; question1Answer: object; username: string}
  profileWotReview: {sigID: string}
}

export const newRoutes: RouteTable<ProfileScreens> = {profile: comingScreen}

export const newModalRoutes: RouteTable<ProfileModals> = {
  profileAddToTeam: comingScreen,
  profileConfirmOrPending: comingScreen,
  profileEdit: comingScreen,
  profileEditAvatar: comingScreen,
  profileGenericEnterUsername: comingScreen,
  profileGenericProofResult: comingScreen,
  profilePgp: comingScreen,
  profilePostProof: comingScreen,
  profileProofsList: comingScreen,
  profileProveEnterUsername: comingScreen,
  profileProveWebsiteChoice: comingScreen,
  profileRevoke: comingScreen,
  profileShowcaseTeamOffer: comingScreen,
  profileWotAuthor: comingScreen,
  profileWotAuthorQ2: comingScreen,
  profileWotReview: comingScreen,
}
