/*
 * Lists what can be done with one member, on the team's page or on a channel's. Rights, identity
 * and blocking are read from the store, and each entry is either an item or false when it doesn't
 * apply. Most of the entries open a route or a conversation; removal goes through a confirming
 * route, while a first block is dispatched at once. The presence of a conversation key decides
 * which of the two removals can be offered.
 */
import {FloatingMenu} from '@/common-adapters'
import {createPreviewConversation} from '@/constants/actions/chat'
import {createShowUserProfile} from '@/constants/actions/profile'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {createSetUserBlocks} from '@/constants/actions/users'
import type {ConversationIDKey} from '@/constants/chat/ids'
import type {MemberInfo} from '@/constants/teams/members'
import {canRemoveMember, getCanPerformByID} from '@/constants/teams/permissions'
import {isBlocked} from '@/constants/users'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {MenuHeader} from '../../common/menu-header'
import {RoleLabel} from '../../common/role-label'

/** On a channel's page. */
export interface InChannel {
  conversationIDKey?: ConversationIDKey
  /**
   * Takes away removal from the channel, for the user as well as for others. Left undefined it
   * counts as false.
   */
  isGeneral?: boolean
}

interface Props extends OfTeam, InChannel {
  member: MemberInfo
  onHidden: () => void
}

export const MemberMenu = ({
  conversationIDKey,
  isGeneral,
  member: {fullName, status, type, username},
  onHidden,
  teamID,
}: Props) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const {manageMembers} = useSelector(state => getCanPerformByID(state, teamID))
  // Asked in addition to the general right to manage members: removal from the team needs both,
  // whereas removal from a channel doesn't look at it.
  const mayRemove = useSelector(state => canRemoveMember(state, teamID, username))
  const isYou = useSelector(({config}) => config.username === username)
  const hasBlocked = useSelector(state => isBlocked(state, username))
  // The role appears in the header for active members alone. The second divider's condition is
  // true exactly when one of the red items below it is present, so the menu can't end in a
  // divider. For example, your own entry in the general channel has no removal and no blocking,
  // and therefore no divider. Change that condition together with the items' own.
  return (
    <FloatingMenu
      closeOnSelect
      visible
      header={
        <MenuHeader
          fullName={isYou ? 'You' : fullName}
          label={status === 'active' && <RoleLabel teamRole={type} />}
          username={username}
        />
      }
      items={[
        'Divider',
        manageMembers && {
          icon: 'iconfont-chat',
          onClick: () => open({props: {teamID, usernames: [username]}, selected: 'teamAddToChannels'}),
          title: 'Add to channels...',
        },
        manageMembers && {
          icon: 'iconfont-crown-admin',
          onClick: () => open({props: {teamID, username}, selected: 'teamMember'}),
          title: 'Edit role...',
        },
        {
          icon: 'iconfont-person',
          onClick: () => dispatch(createShowUserProfile({username})),
          title: 'View profile',
        },
        {
          icon: 'iconfont-chat',
          onClick: () =>
            dispatch(createPreviewConversation({participants: [username], reason: 'teamMember'})),
          title: 'Chat',
        },
        (!isYou || (conversationIDKey ? !isGeneral : manageMembers && mayRemove)) && 'Divider',
        !!conversationIDKey &&
          !isGeneral &&
          (manageMembers || isYou) && {
            danger: true,
            icon: 'iconfont-remove',
            // Reached by managers for anyone and by other users for themselves, as the condition
            // above allows.
            onClick: () =>
              open({
                props: {conversationIDKey, members: [username], teamID},
                selected: 'teamReallyRemoveChannelMember',
              }),
            title: 'Remove from channel',
          },
        !conversationIDKey &&
          manageMembers &&
          mayRemove && {
            danger: true,
            icon: 'iconfont-remove',
            // Removing yourself is leaving, which has its own route and needs no list of members.
            onClick: () =>
              open(
                isYou
                  ? {props: {teamID}, selected: 'teamReallyLeaveTeam'}
                  : {props: {members: [username], teamID}, selected: 'teamReallyRemoveMember'}
              ),
            title: 'Remove from team',
          },
        !isYou && {
          danger: true,
          icon: 'iconfont-block',
          // Someone already blocked gets a dialog to manage the blocking. Otherwise chat and
          // follow blocks are both set straight away, with no question in between.
          onClick: () =>
            hasBlocked
              ? open({props: {username}, selected: 'chatBlockingModal'})
              : dispatch(
                  createSetUserBlocks({blocks: [{setChatBlock: true, setFollowBlock: true, username}]})
                ),
          title: hasBlocked ? 'Manage blocking' : 'Block',
        },
      ]}
      onHidden={onHidden}
    />
  )
}
