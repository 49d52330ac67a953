import {shallowEqual} from 'react-redux'
import type {FloatingMenuItem} from '@/common-adapters/floating-menu'
import {
  createMarkAsUnread,
  createMessageAttachmentNativeSave,
  createMessageDelete,
  createMessageReplyPrivately,
  createMessageSetEditing,
  createPinMessage,
  createShowInfoPanel,
  createToggleReplyToMessage,
} from '@/constants/actions/chat'
import {createCopyToClipboard} from '@/constants/actions/config'
import {createShowUserProfile} from '@/constants/actions/profile'
import {createClearModals, createNavigateAppend, type RoutePathItem} from '@/constants/actions/route-tree'
import {
  getConversationLabel,
  getMapUnfurl,
  getMeta,
  getParticipantInfo,
  isTextOrAttachment,
  linkFromConvAndMessage,
  messageAuthorIsBot,
} from '@/constants/chat'
import type {SentMessage} from '@/constants/chat/records/message'
import {canRemoveMember, getCanPerformByID} from '@/constants/teams/permissions'
import type {RootState} from '@/reducers'
import type {Action} from '@/util/action'
import {useDispatch, useSelector} from '@/util/container'
import {openWebURL} from '@/util/open-url'
import {askToDelete} from '../ask-to-delete'
import type {PopupProps} from './props'
import {ReactionItem} from './reaction-item'

const getFacts = (state: RootState, message: SentMessage) => {
  const meta = getMeta(state, message.conversationIDKey)
  const participants = getParticipantInfo(state, message.conversationIDKey)
  const {teamID, teamname, teamType} = meta
  const {deleteChatHistory, deleteOtherMessages, pinMessage} = getCanPerformByID(state, teamID)
  const isTeam = !!teamname
  const isYours = message.author === state.config.username
  return {
    authorIsBot: messageAuthorIsBot(state, meta, message, participants),
    canDelete: isYours || deleteOtherMessages,
    canExplode: isYours || teamType === 'adhoc' || deleteChatHistory,
    // Until the members are loaded, everybody may be one.
    canKick:
      isTeam &&
      deleteOtherMessages &&
      !isYours &&
      canRemoveMember(state, teamID, message.author) &&
      state.teams.teamIDToMembers.get(teamID)?.has(message.author) !== false,
    canPin: !isTeam || pinMessage,
    isGroup: teamType !== 'adhoc' || participants.all.length > 2,
    isOneToOne: !isTeam && participants.all.length === 2,
    isTeam,
    isYours,
    label: getConversationLabel(state, meta, true),
    teamID,
  }
}

/** The rows that the menus of messages are made of. One that doesn't apply to this message or user is false. */
export const useItems = ({message, onHidden}: PopupProps<SentMessage>) => {
  const dispatch = useDispatch()
  const facts = useSelector(state => getFacts(state, message), shallowEqual)
  const {author, conversationIDKey, id, ordinal} = message
  const ids = {conversationIDKey, ordinal}
  const text = message.type === 'text' ? message : undefined
  const written = isTextOrAttachment(message) ? message : undefined
  const map = getMapUnfurl(message)
  const isOthers = !facts.isYours && !!author

  const does = (title: string, icon: FloatingMenuItem['icon'], action: Action): FloatingMenuItem => ({
    icon,
    onClick: () => dispatch(action),
    title,
  })
  const opens = (title: string, icon: FloatingMenuItem['icon'], route: RoutePathItem) =>
    does(title, icon, createNavigateAppend({path: [route]}))
  // What follows happens in the thread, which a full screen or the info panel may be hiding.
  const doInThread = (action: Action) => {
    dispatch(createClearModals())
    dispatch(action)
  }
  const doesInThread = (title: string, icon: FloatingMenuItem['icon'], action: Action): FloatingMenuItem => ({
    icon,
    onClick: () => doInThread(action),
    title,
  })
  // The service knows a message only by the number that it has given it.
  const onceSent = (item: FloatingMenuItem) => ({...item, disabled: !id})
  const isMoving = message.type === 'attachment' && !!message.transferState
  const unlessMoving = (item: FloatingMenuItem) => ({...item, disabled: item.disabled || isMoving})
  const dangerous = (item: FloatingMenuItem) => ({...item, danger: true})

  return {
    allMedia:
      message.type === 'attachment' &&
      doesInThread(
        'All media',
        'iconfont-camera',
        createShowInfoPanel({conversationIDKey, show: true, tab: 'attachments'})
      ),
    block:
      isOthers &&
      dangerous(
        opens(facts.isTeam ? 'Report user' : 'Block user', 'iconfont-user-block', {
          props: {
            blockUserByDefault: true,
            context: facts.isOneToOne ? 'message-popup-single' : 'message-popup',
            convID: conversationIDKey,
            reportUserByDefault: facts.isTeam,
            username: author,
          },
          selected: 'chatBlockingModal',
        })
      ),
    copyLink: onceSent(
      does(
        'Copy a link to this message',
        'iconfont-link',
        createCopyToClipboard({text: linkFromConvAndMessage(facts.label, id)})
      )
    ),
    // The command behind a location, pasted or forwarded, would share the user's own.
    copyText:
      !!text &&
      !map &&
      does('Copy text', 'iconfont-clipboard', createCopyToClipboard({text: text.text.stringValue()})),
    edit:
      facts.isYours &&
      !!written?.isEditable &&
      doesInThread('Edit', 'iconfont-edit', createMessageSetEditing(ids)),
    explode:
      facts.canExplode &&
      message.isDeleteable &&
      dangerous(doesInThread('Explode now', 'iconfont-bomb', createMessageDelete(ids))),
    forward:
      (message.type === 'attachment' || (!!text?.unfurls.size && !map)) &&
      onceSent(
        opens('Forward', 'iconfont-forward', {
          props: {ordinal, srcConvID: conversationIDKey},
          selected: 'chatForwardMsgPick',
        })
      ),
    installBot:
      facts.authorIsBot &&
      unlessMoving(
        opens('Install bot in another team or chat', 'iconfont-nav-2-robot', {
          props: {botUsername: author},
          selected: 'chatInstallBotPick',
        })
      ),
    kick:
      facts.canKick &&
      dangerous(
        opens('Kick user', 'iconfont-user-block', {
          props: {members: [author], teamID: facts.teamID},
          selected: 'teamReallyRemoveMember',
        })
      ),
    markUnread: onceSent(
      does(
        'Mark as unread',
        'iconfont-envelope-solid',
        createMarkAsUnread({conversationIDKey, readMsgID: id})
      )
    ),
    pin:
      !!written &&
      facts.canPin &&
      onceSent(does('Pin message', 'iconfont-pin', createPinMessage({conversationIDKey, messageID: id}))),
    profile: isOthers && does('View profile', 'iconfont-person', createShowUserProfile({username: author})),
    reactions: {unWrapped: true, view: <ReactionItem message={message} onHidden={onHidden} />},
    remove: facts.canDelete && {
      danger: true,
      icon: 'iconfont-trash',
      onClick: () => askToDelete(message, () => doInThread(createMessageDelete(ids))),
      title: 'Delete',
    },
    reply: !!written && onceSent(doesInThread('Reply', 'iconfont-reply', createToggleReplyToMessage(ids))),
    replyPrivately:
      !!text &&
      isOthers &&
      facts.isGroup &&
      does(
        'Reply privately',
        'iconfont-reply',
        createMessageReplyPrivately({ordinal, sourceConversationIDKey: conversationIDKey})
      ),
    save:
      message.type === 'attachment' &&
      message.attachmentType === 'image' &&
      unlessMoving(
        onceSent(does('Save', 'iconfont-download-2', createMessageAttachmentNativeSave({message})))
      ),
    viewMap: !!map &&
      !map.mapInfo?.isLiveLocationDone && {
        icon: 'iconfont-location',
        onClick: () => openWebURL(map.url),
        title: 'View on Google Maps',
      },
  } satisfies Record<string, FloatingMenuItem | false>
}
