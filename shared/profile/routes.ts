import type {ProfileModals, ProfileScreens} from '@/constants/routes/profile'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'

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
