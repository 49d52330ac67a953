/*
 * Binds the calls about people to their protocol names: contacts, the home screen, identification,
 * proofs, blocking, search and vouches. Two builders are in use, and the suffix tells which one
 * made a constant: `oneShot` gives the `RpcPromise` ones and `longCall` the `RpcListener` ones.
 * Moving a call from one builder to the other therefore means renaming it and changing its callers
 * too.
 */
import {longCall, oneShot} from '../stub'

export const contactsGetContactsForUserRecommendationsRpcPromise = oneShot(
  'zarnith.1.contacts.getContactsForUserRecommendations'
)
export const contactsSaveContactListRpcPromise = oneShot('zarnith.1.contacts.saveContactList')

export const cryptocurrencyRegisterAddressRpcPromise = oneShot('zarnith.1.cryptocurrency.registerAddress')

export const featuredBotFeaturedBotsRpcPromise = oneShot('zarnith.1.featuredBot.featuredBots')
export const featuredBotSearchRpcPromise = oneShot('zarnith.1.featuredBot.search')

export const homeHomeDismissAnnouncementRpcPromise = oneShot('zarnith.1.home.homeDismissAnnouncement')
export const homeHomeGetScreenRpcPromise = oneShot('zarnith.1.home.homeGetScreen')
export const homeHomeMarkViewedRpcPromise = oneShot('zarnith.1.home.homeMarkViewed')
export const homeHomeSkipTodoTypeRpcPromise = oneShot('zarnith.1.home.homeSkipTodoType')

export const identify3Identify3FollowUserRpcPromise = oneShot('zarnith.1.identify3.identify3FollowUser')
export const identify3Identify3IgnoreUserRpcPromise = oneShot('zarnith.1.identify3.identify3IgnoreUser')
/**
 * Built by `longCall`, unlike following and ignoring a user just above, so it can't be swapped for
 * a `RpcPromise` constant at a call site.
 */
export const identify3Identify3RpcListener = longCall('zarnith.1.identify3.identify3')

export const proveCheckProofRpcPromise = oneShot('zarnith.1.prove.checkProof')
/**
 * Starting a proof is the long call of this pair; checking one is a `oneShot` call.
 */
export const proveStartProofRpcListener = longCall('zarnith.1.prove.startProof')

export const userBlockUserRpcPromise = oneShot('zarnith.1.user.blockUser')
export const userCanLogoutRpcPromise = oneShot('zarnith.1.user.canLogout')
export const userDismissBlockButtonsRpcPromise = oneShot('zarnith.1.user.dismissBlockButtons')
export const userGetUserBlocksRpcPromise = oneShot('zarnith.1.user.getUserBlocks')
export const userInterestingPeopleRpcPromise = oneShot('zarnith.1.user.interestingPeople')
export const userListTrackersUnverifiedRpcPromise = oneShot('zarnith.1.user.listTrackersUnverified')
export const userListTrackingRpcPromise = oneShot('zarnith.1.user.listTracking')
export const userLoadMySettingsRpcPromise = oneShot('zarnith.1.user.loadMySettings')
export const userLoadPassphraseStateRpcPromise = oneShot('zarnith.1.user.loadPassphraseState')
export const userProfileEditRpcPromise = oneShot('zarnith.1.user.profileEdit')
export const userProofSuggestionsRpcPromise = oneShot('zarnith.1.user.proofSuggestions')
export const userReportUserRpcPromise = oneShot('zarnith.1.user.reportUser')
/**
 * Takes its place beside `blockUser` and `unblockUser` as a separate method, so code that reacts
 * to blocking has three calls to consider, not two.
 */
export const userSetUserBlocksRpcPromise = oneShot('zarnith.1.user.setUserBlocks')
export const userUnblockUserRpcPromise = oneShot('zarnith.1.user.unblockUser')
export const userUploadUserAvatarRpcPromise = oneShot('zarnith.1.user.uploadUserAvatar')
export const userUserCardRpcPromise = oneShot('zarnith.1.user.userCard')

export const userSearchBulkEmailOrPhoneSearchRpcPromise = oneShot(
  'zarnith.1.userSearch.bulkEmailOrPhoneSearch'
)
export const userSearchGetNonUserDetailsRpcPromise = oneShot('zarnith.1.userSearch.getNonUserDetails')
/**
 * The prefix is the `userSearch` protocol and not a method of `user`, which is why the word comes
 * twice. The constants that begin with `userSearch` all belong to that protocol.
 */
export const userSearchUserSearchRpcPromise = oneShot('zarnith.1.userSearch.userSearch')

export const wotDismissWotNotificationsRpcPromise = oneShot('zarnith.1.wot.dismissWotNotifications')
export const wotWotFetchVouchesRpcPromise = oneShot('zarnith.1.wot.wotFetchVouches')
export const wotWotReactRpcPromise = oneShot('zarnith.1.wot.wotReact')
export const wotWotVouchRpcPromise = oneShot('zarnith.1.wot.wotVouch')
