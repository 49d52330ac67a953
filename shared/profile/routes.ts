import type {ProfileModals, ProfileScreens} from '@/constants/routes/profile'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'
import {AddToTeam} from './add-to-team'
import {AvatarUploadWrapper} from './edit-avatar'
import {ShowcaseTeamOffer} from './showcase-team-offer'
import {Profile} from './user'
import {Question1, Question2} from './wot/questions'
import {Review} from './wot/review'

export const newRoutes: RouteTable<ProfileScreens> = {profile: {getScreen: () => Profile}}

export const newModalRoutes: RouteTable<ProfileModals> = {
  profileAddToTeam: {getScreen: () => AddToTeam},
  profileConfirmOrPending: comingScreen,
  profileEdit: comingScreen,
  profileEditAvatar: {getScreen: () => AvatarUploadWrapper},
  profileGenericEnterUsername: comingScreen,
  profileGenericProofResult: comingScreen,
  profilePgp: comingScreen,
  profilePostProof: comingScreen,
  profileProofsList: comingScreen,
  profileProveEnterUsername: comingScreen,
  profileProveWebsiteChoice: comingScreen,
  profileRevoke: comingScreen,
  profileShowcaseTeamOffer: {getScreen: () => ShowcaseTeamOffer},
  profileWotAuthor: {getScreen: () => Question1},
  profileWotAuthorQ2: {getScreen: () => Question2},
  profileWotReview: {getScreen: () => Review},
}
