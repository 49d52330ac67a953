import type {ProfileModals, ProfileScreens} from '@/constants/routes/profile'
import type {Samples} from './samples'

export const profile: Samples<ProfileModals & ProfileScreens> = () => ({
  profile: {username: 'bob'},
  profileAddToTeam: {username: 'bob'},
  profileRevoke: {icon: [], platform: 'github', platformHandle: 'alice', proofId: 'none'},
  profileWotAuthor: {guiID: 'none', username: 'bob'},
  profileWotAuthorQ2: {
    guiID: 'none',
    question1Answer: {otherText: '', proofs: [], verificationType: 'video'},
    username: 'bob',
  },
  profileWotReview: {sigID: 'none'},
})
