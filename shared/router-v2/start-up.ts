/*
 * Turns what the config remembers about a start into a nested navigation state and a list of
 * actions. The state has one winner: a valid conversation, then a user to follow, then the last
 * tab. The list can hold several actions at once, with falsy entries where a condition fails, so
 * its consumer has to skip those.
 */
import type {InitialState} from '@react-navigation/native'
import {createNavigateToThread} from '@/constants/actions/chat'
import {createLink} from '@/constants/actions/deeplinks'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {isValidConversationIDKey} from '@/constants/chat/ids'
import {conversationOfLink} from '@/constants/deeplinks'
import {wantsPushPrompt} from '@/constants/push'
import {type PhoneTab, phoneTabs, tabRoots} from '@/constants/tabs'
import type {RootState} from '@/reducers'

/**
 * The tab's root always lies lowest, so Back from a conversation or profile leads there.
 */
const inTab = (tab: PhoneTab, ...above: ReadonlyArray<{name: string; params: object}>): InitialState => ({
  routes: [
    {
      name: 'loggedIn',
      state: {routes: [{name: tab, state: {routes: [{name: tabRoots[tab]}, ...above]}}]},
    },
  ],
})

/** Where the app opens: at what it was opened for, else where the user was the last time. */
export const getStartUpState = ({config}: RootState): InitialState | undefined => {
  const {startupConversation, startupFollowUser: username, startupLink, startupTab} = config
  // A conversation in the link wins over the stored one, which counts only if the link yields null
  // or undefined.
  const conversationIDKey = conversationOfLink(startupLink) ?? startupConversation
  if (isValidConversationIDKey(conversationIDKey))
    return inTab('tabs.chatTab', {name: 'chatConversation', params: {conversationIDKey}})
  if (username) return inTab('tabs.peopleTab', {name: 'profile', params: {username}})
  // An unknown or absent tab name finds nothing, and the result is then undefined.
  const tab = phoneTabs.find(known => known === startupTab)
  return tab && inTab(tab)
}

/** What is left to do about it once that is on view. */
export const getStartUpActions = (state: RootState) => {
  const {androidShare, startupConversation: conversationIDKey, startupLink} = state.config
  return [
    isValidConversationIDKey(conversationIDKey) &&
      createNavigateToThread({conversationIDKey, reason: 'navChanged'}),
    startupLink && createLink({link: startupLink}),
    androidShare && createNavigateAppend({path: ['incomingShareNew']}),
    wantsPushPrompt(state) && createNavigateAppend({path: ['settingsPushPrompt']}),
  ]
}
