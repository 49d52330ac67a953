import {commonListenActions} from '@/actions/team-building'
import {initAttachments} from './attachments'
import {initChatBots} from './bots'
import {initConversations} from './conversations'
import {initInbox} from './inbox'
import {initNotices} from './notices'
import {initPosts} from './posts'
import {initReactions} from './reactions'
import {initSearch} from './search'
import {initSelection} from './selection'
import {initSettings} from './settings'
import {initStoredSettings} from './stored-settings'
import {initThreadLoading} from './thread-loading'

/**
 * The order decides who answers an action first: whoever leaves a conversation sees the inbox before the
 * service is asked to let them go.
 */
export const initChat = () => {
  initInbox()
  initThreadLoading()
  initPosts()
  initAttachments()
  initSelection()
  initReactions()
  commonListenActions('chat2')
  initConversations()
  initSettings()
  initSearch()
  initNotices()
  initStoredSettings()
  initChatBots()
}
