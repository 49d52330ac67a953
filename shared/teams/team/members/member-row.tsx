/*
 * Draws one member as a row of fixed height that can be ticked, opened or given a menu. One
 * selector gathers the blocking, selection and identity flags, and from them the row decides what
 * a press does. While at least one member is ticked, presses toggle and the chat and menu buttons
 * disappear; otherwise a press opens the member's page if that is allowed. Memoized parts and
 * handlers with a steady identity keep rendering low, and the menu is mounted just while it is
 * open.
 */
import {memo, useState} from 'react'
import {shallowEqual} from 'react-redux'
import {Avatar, Box, CheckCircle, ClickableBox, ConnectedUsernames, Icon, Meta, Text} from '@/common-adapters'
import {createPreviewConversation} from '@/constants/actions/chat'
import {createChannelSetMemberSelected, createTeamSetMemberSelected} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {MemberInfo} from '@/constants/teams/members'
import {isAdminOrOwner, typeToLabel} from '@/constants/teams/roles'
import {isBlocked} from '@/constants/users'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useEvent, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {RoleCrown} from '../../common/role-label'
import {type InChannel, MemberMenu} from './member-menu'

interface Props extends OfTeam, InChannel {
  /**
   * Suppresses the line above the row, since dividers are drawn as top borders.
   */
  firstItem: boolean
  member: MemberInfo
  youCanManageMembers: boolean
}

/**
 * Replaces the role line for anyone who isn't active. A status other than "reset" is worded as a
 * deleted account, so a new status would need its own case.
 */
const Absence = ({member, youCanManageMembers}: Pick<Props, 'member' | 'youCanManageMembers'>) => {
  const colors = useColors()
  const styles = useStyles()
  const hasReset = member.status === 'reset'
  // Those who can't manage members are told who can help; managers don't need the hint.
  const reset = youCanManageMembers
    ? 'Has reset their account'
    : 'Has reset their account; admins can re-invite'
  return (
    <Box style={styles.status}>
      <Meta backgroundColor={colors.red} style={styles.tag} title={hasReset ? 'locked out' : 'deleted'} />
      <Text lineClamp={1} style={styles.shrinking} type="BodySmall">
        {hasReset ? reset : 'Has deleted their account'}
      </Text>
    </Box>
  )
}

/** The same for whomever the row shows next. */
const Buttons = memo(({onChat, onMenu}: {onChat: () => void; onMenu: () => void}) => (
  <Box style={globalStyles.flexBoxRow}>
    <Icon hint="Open chat" padding="tiny" type="iconfont-chat" onClick={onChat} />
    <Icon hint="More actions" padding="tiny" type="iconfont-ellipsis" onClick={onMenu} />
  </Box>
))

/**
 * Sets the height in the style below and is exported so that other code can use the same figure.
 * Content that needs more room calls for a change here, not in the style.
 */
export const memberRowHeight = 56

/** A team has thousands of them, so it is made of as few views as will do. */
export const TeamMemberRow = memo(
  ({conversationIDKey, firstItem, isGeneral, member, teamID, youCanManageMembers}: Props) => {
    const {fullName, needsPUK, status, type, username} = member
    const styles = useStyles()
    const dispatch = useDispatch()
    const {open} = useNavigate()
    // The selector makes a new object each time, so the shallow comparison is essential: without
    // it each store change would render every mounted row. All four fields are booleans, so
    // ticking one member renders the others again just when selecting starts or ends.
    const {hasBlocked, isSelecting, isTicked, isYou} = useSelector(state => {
      const {config, teams} = state
      // A channel and its team keep separate selections. With nothing selected the entry may be
      // absent, which the optional chaining below turns into false.
      const ticked = conversationIDKey
        ? teams.channelSelectedMembers.get(conversationIDKey)
        : teams.teamSelectedMembers.get(teamID)
      return {
        hasBlocked: isBlocked(state, username),
        isSelecting: !!ticked?.size,
        isTicked: !!ticked?.has(username),
        isYou: config.username === username,
      }
    }, shallowEqual)
    // Holds a username instead of a flag, because a row may be reused for another member. If the
    // menu was opened for "one" and the row now shows "two", the comparison fails and the menu
    // isn't rendered for the wrong person.
    const [menuFor, setMenuFor] = useState<string>()
    // Sends the opposite of the current tick, to the same selection that was read above. Unticking
    // the last member empties it, which ends selecting and brings the buttons back.
    const toggle = () =>
      dispatch(
        conversationIDKey
          ? createChannelSetMemberSelected({conversationIDKey, selected: !isTicked, username})
          : createTeamSetMemberSelected({selected: !isTicked, teamID, username})
      )
    const openPage = () => open({props: {teamID, username}, selected: 'teamMember'})
    // Wrapped, like the menu's handler, so that the memoized buttons get the same function on each
    // render; a plain arrow function would defeat the memo.
    const chat = useEvent(() =>
      dispatch(createPreviewConversation({participants: [username], reason: 'teamMember'}))
    )
    const showMenu = useEvent(() => setMenuFor(username))
    // All three are required: a manager can open an active member, but not one who has reset or
    // who still needs a PUK.
    const isOpenable = youCanManageMembers && status === 'active' && !needsPUK
    // Goes last into the joined line. Flags that are false and an empty full name are filtered
    // out, so no stray bullet is left behind.
    const name = isYou ? 'You' : fullName
    return (
      <>
        <ClickableBox
          role={!isSelecting && isOpenable ? 'link' : undefined}
          style={[styles.row, !firstItem && styles.divided, isTicked && styles.ticked]}
          onClick={isSelecting ? toggle : isOpenable ? openPage : undefined}
        >
          {youCanManageMembers && (
            <CheckCircle checked={isTicked} hint={`Select ${username}`} onCheck={toggle} />
          )}
          <Avatar size={32} username={username} />
          <Box style={styles.body}>
            <ConnectedUsernames
              colorFollowing
              lineClamp={1}
              type="BodyBold"
              usernames={username}
              withProfileCardPopup={false}
            />
            {status === 'active' ? (
              <Text lineClamp={1} type="BodySmall">
                {isAdminOrOwner(type) && (
                  <>
                    <RoleCrown fontSize={10} teamRole={type} />{' '}
                  </>
                )}
                {/* The name is the last: a long one cuts off nothing else, and no mark in it turns anything round. */}
                {[typeToLabel[type], needsPUK && 'Needs to update Zarnith', hasBlocked && 'Blocked', name]
                  .filter(Boolean)
                  .join(' • ')}
              </Text>
            ) : (
              <Absence member={member} youCanManageMembers={youCanManageMembers} />
            )}
          </Box>
          {!isSelecting && <Buttons onChat={chat} onMenu={showMenu} />}
        </ClickableBox>
        {menuFor === username && (
          <MemberMenu
            conversationIDKey={conversationIDKey}
            isGeneral={isGeneral}
            member={member}
            teamID={teamID}
            onHidden={() => setMenuFor(undefined)}
          />
        )}
      </>
    )
  }
)

/**
 * The body aligns its children to the start, so the status line stretches itself to the full
 * width. That gives its text a limit to shrink within, and a long explanation is cut off there
 * while the tag keeps its size.
 */
const useStyles = styleSheetCreate(colors => ({
  body: {alignItems: 'flex-start', flex: 1},
  divided: {borderTopColor: colors.black_05OrWhite_10, borderTopWidth: 1},
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: globalMargins.xsmall,
    height: memberRowHeight,
    paddingLeft: globalMargins.small,
    paddingRight: globalMargins.tiny,
  },
  shrinking: {flexShrink: 1},
  status: {alignItems: 'center', alignSelf: 'stretch', flexDirection: 'row', gap: globalMargins.xtiny},
  tag: {alignSelf: 'center'},
  ticked: {backgroundColor: colors.blueLighter2},
}))
