import {FloatingMenu} from '@/common-adapters'
import type {FloatingMenuItems} from '@/common-adapters/floating-menu'
import {
  createHideConversation,
  createJoinConversation,
  createLeaveConversation,
  createMarkAsUnread,
  createMarkTeamAsRead,
  createMuteConversation,
  createUnhideConversation,
} from '@/constants/actions/chat'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {
  createAddTeamWithChosenChannels,
  createManageChatChannels,
  createStartAddMembersWizard,
} from '@/constants/actions/teams'
import {type ConversationIDKey, type ConversationMeta, getMeta} from '@/constants/chat'
import {hiddenStatuses} from '@/constants/chat/hidden-statuses'
import type {TeamID} from '@/constants/teams/ids'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamMeta, isTeamWithChosenChannels} from '@/constants/teams/selectors'
import {useTeamsSubscribeMountOnly} from '@/teams/use-subscriptions'
import type {Action} from '@/util/action'
import {useDispatch, useSelector} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import {ChannelRow, TeamHeader, TeamRow} from './headers'

interface Props {
  /** Without it the menu is about a big team as a whole, which it names in a header. */
  conversationIDKey?: ConversationIDKey
  onHidden: () => void
  teamID: TeamID
}

/** Makes the handler that dispatches the actions. */
type Send = (...actions: ReadonlyArray<Action>) => () => void

const conversationItems = (meta: ConversationMeta, send: Send): FloatingMenuItems => {
  const {channelname, conversationIDKey, isMuted, membershipType, status, teamname, teamType} = meta
  const isBig = teamType === 'big'
  const isInChannel = membershipType !== 'youArePreviewing'
  return [
    isBig && {unWrapped: true, view: <ChannelRow channelname={channelname} />},
    {
      icon: 'iconfont-envelope-solid',
      onClick: send(createClearModals(), createMarkAsUnread({conversationIDKey, readMsgID: null})),
      title: 'Mark as unread',
    },
    isInChannel && {
      icon: 'iconfont-shh',
      onClick: send(createMuteConversation({conversationIDKey, muted: !isMuted})),
      title: isMuted ? 'Unmute' : 'Mute',
    },
    !isBig &&
      (hiddenStatuses.has(status)
        ? {
            icon: 'iconfont-unhide',
            onClick: send(createUnhideConversation({conversationIDKey})),
            title: 'Unhide conversation',
          }
        : {
            icon: 'iconfont-hide',
            onClick: send(createHideConversation({conversationIDKey})),
            title: 'Hide until next message',
          }),
    isBig &&
      channelname !== 'general' &&
      (isInChannel
        ? {
            icon: 'iconfont-leave',
            onClick: send(createLeaveConversation({conversationIDKey})),
            title: 'Leave channel',
          }
        : {
            icon: 'iconfont-hash',
            onClick: send(createJoinConversation({conversationIDKey})),
            title: 'Join channel',
          }),
    isBig && 'Divider',
    isBig && {unWrapped: true, view: <TeamRow teamname={teamname} />},
  ]
}

/** What can be done with a team, and with one of its conversations. */
export const InfoPanelMenu = ({conversationIDKey, onHidden, teamID}: Props) => {
  const dispatch = useDispatch()
  useTeamsSubscribeMountOnly()
  const meta = useSelector(state => (conversationIDKey ? getMeta(state, conversationIDKey) : undefined))
  const teamname = useSelector(state => meta?.teamname ?? getTeamMeta(state, teamID).teamname)
  const canAddPeople = useSelector(state => getCanPerformByID(state, teamID).manageMembers)
  const badgeSubscribe = useSelector(state => !isTeamWithChosenChannels(state, teamname))
  const isSmallTeam = !!meta && meta.teamType !== 'big'

  const send: Send =
    (...actions) =>
    () =>
      dispatchAll(dispatch, actions)
  const viewTeam = send(
    createClearModals(),
    createNavigateAppend({path: [{props: {teamID}, selected: 'team'}]})
  )
  const items: FloatingMenuItems = [
    ...(meta ? conversationItems(meta, send) : ['Divider' as const]),
    !isSmallTeam && {
      icon: 'iconfont-envelope',
      onClick: send(createClearModals(), createMarkTeamAsRead({teamID})),
      title: 'Mark all as read',
    },
    {
      icon: 'iconfont-hash',
      onClick: send(createManageChatChannels({teamID}), createAddTeamWithChosenChannels({teamID})),
      ...(isSmallTeam
        ? {subTitle: 'Turns this into a big team', title: 'Create channels...'}
        : {dot: badgeSubscribe && 'blue', title: 'Browse all channels'}),
    },
    {icon: 'iconfont-info', onClick: viewTeam, title: 'Team info'},
    canAddPeople && {
      icon: 'iconfont-new',
      onClick: send(createStartAddMembersWizard({teamID})),
      title: meta?.teamType === 'big' ? 'Add/Invite people to team' : 'Add/invite people',
    },
    {
      icon: 'iconfont-team-leave',
      onClick: send(createNavigateAppend({path: [{props: {teamID}, selected: 'teamReallyLeaveTeam'}]})),
      title: 'Leave team',
    },
  ]
  const header = !meta && !!teamname && (
    <TeamHeader
      teamID={teamID}
      teamname={teamname}
      onViewTeam={() => {
        onHidden()
        viewTeam()
      }}
    />
  )
  return <FloatingMenu closeOnSelect visible header={header} items={items} onHidden={onHidden} />
}
