/*
 * Holds the strings that name pieces of chat work, so that whoever starts one and whoever waits
 * for it can use the same key. Plain constants cover work that is tracked once for the whole chat;
 * the functions build a key for a single conversation, so that work in one isn't taken for work in
 * another.
 */
import type {ConversationIDKey} from './ids'

export const waitingKeyJoinConversation = 'chat:joinConversation'
export const waitingKeyLeaveConversation = 'chat:leaveConversation'
export const waitingKeyPost = 'chat:post'
export const waitingKeyRetryPost = 'chat:retryPost'
export const waitingKeyEditPost = 'chat:editPost'
export const waitingKeyDeletePost = 'chat:deletePost'
export const waitingKeyCancelPost = 'chat:cancelPost'
export const waitingKeyInboxRefresh = 'chat:inboxRefresh'
export const waitingKeyCreating = 'chat:creatingConvo'
export const waitingKeyInboxSyncStarted = 'chat:inboxSyncStarted'
export const waitingKeyBotAdd = 'chat:botAdd'
export const waitingKeyBotRemove = 'chat:botRemove'
export const waitingKeyLoadingEmoji = 'chat:loadingEmoji'
export const waitingKeyAddUsersToChannel = 'chat:addUsersToConversation'

/**
 * For the conversation 'ab' this gives 'chat:loadingThread:ab'.
 */
export const waitingKeyThreadLoad = (conversationIDKey: ConversationIDKey) =>
  `chat:loadingThread:${conversationIDKey}`
/**
 * Holds the username as well, so that adding two people to one channel gives two keys.
 */
export const waitingKeyAddUserToChannel = (username: string, conversationIDKey: ConversationIDKey) =>
  `chat:addUserToConversation:${username}:${conversationIDKey}`
export const waitingKeyConvStatusChange = (conversationIDKey: ConversationIDKey) =>
  `chat:convStatusChange:${conversationIDKey}`
export const waitingKeyUnpin = (conversationIDKey: ConversationIDKey) => `chat:unpin:${conversationIDKey}`
export const waitingKeyMutualTeams = (conversationIDKey: ConversationIDKey) =>
  `chat:mutualTeams:${conversationIDKey}`
