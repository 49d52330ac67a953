import type {ProfileModals, ProfileScreens} from '@/constants/routes/profile'
import type {RouteTable} from '@/constants/routes/route-table'
import {AddToTeam} from './add-to-team'
import {AvatarUploadWrapper} from './edit-avatar'
import {EditProfile} from './edit-profile'
import {ConfirmOrPending} from './proofs/confirm-or-pending'
import {ProveEnterUsername} from './proofs/enter-username'
import {GenericEnterUsername} from './proofs/generic-enter-username'
import {GenericProofResult} from './proofs/generic-result'
import {ProofsList} from './proofs/list'
import {NoPGPView} from './proofs/no-pgp'
import {PostProof} from './proofs/post-proof'
import {Revoke} from './proofs/revoke'
import {ProveWebsiteChoice} from './proofs/website-choice'
import {ShowcaseTeamOffer} from './showcase-team-offer'
import {Profile} from './user'
import {Question1, Question2} from './wot/questions'
import {Review} from './wot/review'

export const newRoutes: RouteTable<ProfileScreens> = {profile: {getScreen: () => Profile}}

export const newModalRoutes: RouteTable<ProfileModals> = {
  profileAddToTeam: {getScreen: () => AddToTeam},
  profileConfirmOrPending: {getScreen: () => ConfirmOrPending},
  profileEdit: {getScreen: () => EditProfile},
  profileEditAvatar: {getScreen: () => AvatarUploadWrapper},
  profileGenericEnterUsername: {getScreen: () => GenericEnterUsername},
  profileGenericProofResult: {getScreen: () => GenericProofResult},
  profilePgp: {getScreen: () => NoPGPView},
  profilePostProof: {getScreen: () => PostProof},
  profileProofsList: {getScreen: () => ProofsList},
  profileProveEnterUsername: {getScreen: () => ProveEnterUsername},
  profileProveWebsiteChoice: {getScreen: () => ProveWebsiteChoice},
  profileRevoke: {getScreen: () => Revoke},
  profileShowcaseTeamOffer: {getScreen: () => ShowcaseTeamOffer},
  profileWotAuthor: {getScreen: () => Question1},
  profileWotAuthorQ2: {getScreen: () => Question2},
  profileWotReview: {getScreen: () => Review},
}
