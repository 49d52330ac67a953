// What screens and the chat's logic use. Each module loads when one of its names is first read, so the model
// itself must import the modules, never this list.
export {
  messageAttachmentHasProgress,
  messageAttachmentTransferStateToProgressLabel,
  pathToAttachmentType,
} from './attachment-labels'
export {getMessageID} from './convert/message'
export {rpcErrorToString} from './convert/outbox-errors'
export {uiMessagesToMessages} from './convert/page'
export {uiPaymentInfoToChatPaymentInfo, uiRequestInfoToChatRequestInfo} from './convert/payments'
export {reactionMapToReactions} from './convert/reactions'
export {getDeletableByDeleteHistory} from './deletable-types'
export {messageExplodeDescriptions} from './exploding-choices'
export {
  type ConversationIDKey,
  isValidConversationIDKey,
  type MessageID,
  noConversationIDKey,
  type Ordinal,
  pendingErrorConversationIDKey,
  pendingWaitingConversationIDKey,
} from './ids'
export {clampImageSize, zoomImage} from './image-size'
export {getInboxSearchSelected} from './inbox-search'
export {
  inboxSearchMaxNameResults,
  inboxSearchMaxTextMessages,
  inboxSearchMaxTextResults,
  inboxSearchMaxUnreadNameResults,
  numMessagesOnInitialLoad,
  numMessagesOnScrollback,
} from './limits'
export {
  canReplyTo,
  getMapUnfurl,
  getMessageKey,
  getMessageRenderType,
  getOriginal,
  getPaymentMessageInfo,
  getRequestMessageInfo,
  hasSuccessfulInlinePayments,
  isGone,
  isLivePlace,
  isPendingPaymentMessage,
  isSending,
  isTextOrAttachment,
  isUnsent,
  isUsable,
  isVideoAttachment,
  linkFromConvAndMessage,
  shouldShowPopup,
} from './message-queries'
export {inboxUIItemToConversationMeta, unverifiedInboxUIItemToConversationMeta} from './metas/convert'
export {type ConversationMeta, makeConversationMeta, type NotificationsType} from './metas/meta'
export {
  getBotCommands,
  getCommands,
  getConversationIDKeyMetasToLoad,
  getConversationLabel,
  getConversationName,
  getConversationRetentionPolicy,
  getEffectiveRetentionPolicy,
  getMeta,
  getRowParticipants,
  shouldShowWalletsIcon,
} from './metas/queries'
export {outdateMeta} from './metas/update'
export {getTeamMentionName, isAssertion} from './names'
export {getParticipantInfo, noParticipantInfo, uiParticipantsToParticipantInfo} from './participants'
export {blockButtonsBrenikPrefix, explodingModeBrenikKey, explodingModeBrenikKeyPrefix} from './pushed-state'
export {formatTextForQuoting} from './quoting'
export {type MessageAttachment, makeMessageAttachment, maxAmpsLength} from './records/attachment'
export type {Reactions} from './records/common'
export type {Message, MessageType} from './records/message'
export {
  type MessagePin,
  type MessageSetChannelname,
  type MessageSetDescription,
  type MessageSystemAddedToTeam,
  type MessageSystemChangeAvatar,
  type MessageSystemChangeRetention,
  type MessageSystemCreateTeam,
  type MessageSystemGitPush,
  type MessageSystemInviteAccepted,
  type MessageSystemJoined,
  type MessageSystemNewChannel,
  type MessageSystemSBSResolved,
  type MessageSystemSimpleToComplex,
  type MessageSystemUsersAddedToConversation,
  makeMessageSetChannelname,
  makeMessageSystemAddedToTeam,
  makeMessageSystemChangeRetention,
  makeMessageSystemCreateTeam,
  makeMessageSystemGitPush,
  makeMessageSystemInviteAccepted,
  makeMessageSystemJoined,
  makeMessageSystemSBSResolved,
  makeMessageSystemText,
  makeMessageSystemUsersAddedToConversation,
} from './records/notices'
export {
  type ChatPaymentInfo,
  type MessageRequestPayment,
  type MessageSendPayment,
  makeMessageSendPayment,
} from './records/payments'
export type {MessageJourneycard} from './records/stand-ins'
export {type MessageText, makeMessageText} from './records/text'
export {
  anyChatWaitingKeys,
  getConversationExplodingMode,
  getDraft,
  getHasBadge,
  getHasUnread,
  getTyping,
  getUnsent,
  isMuted,
} from './selectors/conversation'
export {getClientPrev} from './selectors/extras'
export {
  getBotRestrictBlockMap,
  getBotsAndParticipants,
  getParticipantSuggestions,
  messageAuthorIsBot,
} from './selectors/people'
export {
  getOpenScreen,
  getOpenThread,
  getSelectedConversation,
  isUserActivelyLookingAtThisThread,
  threadRouteName,
} from './selectors/selected'
export {
  getEditInfo,
  getMessage,
  getMessageCenterOrdinal,
  getMessageOrdinals,
  getReplyToMessageID,
  getReplyToOrdinal,
  getThreadSearchInfo,
} from './selectors/thread'
export {type EmojiSkinTone, EmojiSkinToneFromRPC, EmojiSkinToneToRPC, SkinToneToDotColor} from './skin-tones'
export {
  type AttachmentViewInfo,
  type BotPublicCommands,
  type ChatState,
  type MessageCenterOrdinal,
  makeAttachmentViewInfo,
} from './state'
export {
  waitingKeyAddUsersToChannel,
  waitingKeyAddUserToChannel,
  waitingKeyBotAdd,
  waitingKeyBotRemove,
  waitingKeyCancelPost,
  waitingKeyConvStatusChange,
  waitingKeyCreating,
  waitingKeyDeletePost,
  waitingKeyEditPost,
  waitingKeyInboxRefresh,
  waitingKeyInboxSyncStarted,
  waitingKeyJoinConversation,
  waitingKeyLeaveConversation,
  waitingKeyLoadingEmoji,
  waitingKeyMutualTeams,
  waitingKeyPost,
  waitingKeyRetryPost,
  waitingKeyThreadLoad,
  waitingKeyUnpin,
} from './waiting-keys'
