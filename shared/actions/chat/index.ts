/*
 * Starts the chat by letting each of its modules register its own listeners, once, in a fixed
 * sequence. Modules don't get anything passed in and hand nothing back, so they meet only through
 * the actions they listen to and the state behind them. A new module takes effect once its init
 * function is called here, and its position decides when it hears an action that others hear too.
 */
import {commonListenActions} from '@/actions/team-building'
import {initWishes} from '@/actions/wishes'
import {initChatBots} from './bots'
import {initCancelling} from './cancelling'
import {initConversations} from './conversations'
import {initDownloads} from './downloads'
import {initDrafts} from './drafts'
import {initEdits} from './edits'
import {initExplodingMode} from './exploding-mode'
import {initExplosions} from './explosions'
import {initForwarding} from './forwarding'
import {initInbox} from './inbox'
import {initInboxSearch} from './inbox-search'
import {initMembers} from './members'
import {initNotices} from './notices'
import {initPosts} from './posts'
import {initQueue} from './queue'
import {initReactions} from './reactions'
import {initRecordings} from './recordings'
import {initReturnedTexts} from './returned-texts'
import {initSelection} from './selection'
import {initSettings} from './settings'
import {initStoredSettings} from './stored-settings'
import {initSuggestions} from './suggestions'
import {initThreadLoading} from './thread-loading'
import {initThreadSearch} from './thread-search'
import {initUnsent} from './unsent'
import {initUploads} from './uploads'

/**
 * The order decides who answers an action first: whoever leaves a conversation sees the inbox before the
 * service is asked to let them go.
 */
export const initChat = () => {
  // This also registers the unboxing listeners, which initInbox starts itself, so they too come
  // ahead of the modules below.
  initInbox()
  initThreadLoading()
  initPosts()
  initForwarding()
  initQueue()
  initEdits()
  initWishes()
  initCancelling()
  initDrafts()
  initReturnedTexts()
  initUploads()
  initRecordings()
  initUnsent()
  initDownloads()
  initSelection()
  initReactions()
  // The team-building listeners are shared code, and the argument ties this set of them to the
  // chat2 namespace.
  commonListenActions('chat2')
  initConversations()
  initMembers()
  initSuggestions()
  initSettings()
  initExplodingMode()
  initExplosions()
  initInboxSearch()
  initThreadSearch()
  initNotices()
  initStoredSettings()
  initChatBots()
}
