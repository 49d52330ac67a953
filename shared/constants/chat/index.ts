// What screens and the chat's logic use. Each module loads when one of its names is first read, so the model
// itself must import the modules, never this list.
export {
  messageAttachmentHasProgress,
  messageAttachmentTransferStateToProgressLabel,
  pathToAttachmentType,
} from './attachment-labels'
export {getMessageID, uiMessageToMessage} from './convert/message'
export {rpcErrorToString} from './convert/outbox-errors'
export {uiMessagesToMessages} from './convert/page'
export {uiPaymentInfoToChatPaymentInfo, uiRequestInfoToChatRequestInfo} from './convert/payments'
export {previewSpecs} from './convert/previews'
export {reactionMapToReactions} from './convert/reactions'
export {getDeletableByDeleteHistory} from './deletable-types'
export {messageExplodeDescriptions} from './exploding-choices'
export {
  type ConversationIDKey,
  isValidConversationIDKey,
  type MessageID,
  noConversationIDKey,
  type Ordinal,
  type OutboxID,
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
  numMessagesOnReload,
  numMessagesOnScrollback,
} from './limits'
export {mergeMessage, upgradeMessage} from './merge'
export {
  canReplyTo,
  getMapUnfurl,
  getMessageKey,
  getMessageRenderType,
  getPaymentMessageInfo,
  getRequestMessageInfo,
  hasSuccessfulInlinePayments,
  isCopyGone,
  isMessageWithReactions,
  isPendingPaymentMessage,
  isTextOrAttachment,
  isUsable,
  isVideoAttachment,
  linkFromConvAndMessage,
  shouldShowPopup,
} from './message-queries'
export {inboxUIItemToConversationMeta, unverifiedInboxUIItemToConversationMeta} from './metas/convert'
export {
  type ConversationMeta,
  type MembershipType,
  makeConversationMeta,
  type NotificationsType,
  type TeamType,
} from './metas/meta'
export {updateMetaWithNotificationSettings} from './metas/notifications'
export {
  getBotCommands,
  getCommands,
  getConversationIDKeyMetasToLoad,
  getConversationLabel,
  getConversationRetentionPolicy,
  getEffectiveRetentionPolicy,
  getMeta,
  getRowParticipants,
  shouldShowWalletsIcon,
} from './metas/queries'
export {updateMeta} from './metas/update'
export {getTeamMentionName, isAssertion, isSpecialMention} from './names'
export {
  getParticipantInfo,
  noParticipantInfo,
  type ParticipantInfo,
  uiParticipantsToParticipantInfo,
} from './participants'
export {makePendingAttachmentMessage, nextFractionalOrdinal} from './pending'
export {blockButtonsBrenikPrefix, explodingModeBrenikKey, explodingModeBrenikKeyPrefix} from './pushed-state'
export {formatTextForQuoting} from './quoting'
export {defaultTopReacjis, defaultUserReacjis, type UserReacjis} from './reacjis'
export {
  type MessageAttachment,
  makeMessageAttachment,
  maxAmpsLength,
  type PreviewSpec,
  type TransferState,
} from './records/attachment'
export {type EmojiReaction, makeReaction, type Reaction, type Reactions} from './records/common'
export {explodeMessage} from './records/explode'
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
  type MessageSystemLeft,
  type MessageSystemNewChannel,
  type MessageSystemSBSResolved,
  type MessageSystemSimpleToComplex,
  type MessageSystemText,
  type MessageSystemUsersAddedToConversation,
  makeMessagePin,
  makeMessageSetChannelname,
  makeMessageSetDescription,
  makeMessageSystemAddedToTeam,
  makeMessageSystemChangeAvatar,
  makeMessageSystemChangeRetention,
  makeMessageSystemCreateTeam,
  makeMessageSystemGitPush,
  makeMessageSystemInviteAccepted,
  makeMessageSystemJoined,
  makeMessageSystemLeft,
  makeMessageSystemNewChannel,
  makeMessageSystemSBSResolved,
  makeMessageSystemSimpleToComplex,
  makeMessageSystemText,
  makeMessageSystemUsersAddedToConversation,
} from './records/notices'
export {
  type ChatPaymentInfo,
  type ChatRequestInfo,
  type MessageRequestPayment,
  type MessageSendPayment,
  makeChatPaymentInfo,
  makeChatRequestInfo,
  makeMessageRequestPayment,
  makeMessageSendPayment,
} from './records/payments'
export {
  type MessageDeleted,
  type MessageJourneycard,
  type MessagePlaceholder,
  makeMessageDeleted,
  makeMessageJourneycard,
  makeMessagePlaceholder,
} from './records/stand-ins'
export {type MessageText, makeMessageText} from './records/text'
export type {MentionsChannel} from './records/written'
export {
  type InboxSearchConvHit,
  type InboxSearchInfo,
  type InboxSearchOpenTeamHit,
  type InboxSearchTextHit,
  makeInboxSearchInfo,
  makeThreadSearchInfo,
  type ThreadSearchInfo,
} from './search'
export {
  anyChatWaitingKeys,
  getConversationExplodingMode,
  getDraft,
  getHasBadge,
  getHasUnread,
  getTyping,
  isMuted,
} from './selectors/conversation'
export {getClientPrev, getMessageStateExtras} from './selectors/extras'
export {
  getBotRestrictBlockMap,
  getBotsAndParticipants,
  getParticipantSuggestions,
  messageAuthorIsBot,
} from './selectors/people'
export {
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
export {serviceMessageTypeToMessageTypes} from './service-types'
export {type EmojiSkinTone, EmojiSkinToneFromRPC, EmojiSkinToneToRPC, SkinToneToDotColor} from './skin-tones'
export {
  type AttachmentViewInfo,
  type BotPublicCommands,
  type ChatState,
  type MessageCenterOrdinal,
  makeAttachmentViewInfo,
  makeState,
  type StaticConfig,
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
