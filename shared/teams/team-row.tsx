/*
 * Draws one team in the list of teams, with its avatar, size, activity and buttons for chat and
 * further actions. Everything but the id and two display flags comes from the store, so a parent
 * passes only the teamID. The row is put together from three parts, icon, body and action, while
 * the team's menu is rendered next to it. Clicking the row opens the team's screen.
 */
import {Avatar, Badge, Box, Box2, ListItem2, NewMeta, TeamName, Text, usePopup2} from '@/common-adapters'
import {createPreviewConversation} from '@/constants/actions/chat'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {isAdminOrOwner} from '@/constants/teams/roles'
import {getTeamMeta, getTeamRowBadgeCount} from '@/constants/teams/selectors'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {describeMemberCount} from '@/util/words'
import {Activity} from './common/activity'
import {RoleCrown} from './common/role-label'
import {RowButton} from './common/row-button'
import {TeamMenu} from './team-menu'

interface Props extends OfTeam {
  firstItem: boolean
  /**
   * Shown unless a parent passes false.
   */
  showChat?: boolean
}

export const TeamRow = ({firstItem, showChat = true, teamID}: Props) => {
  // useStyles is a const declared below the component. That works because it is read when the row
  // renders, after the module has loaded.
  const styles = useStyles()
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const {isMember, isOpen, memberCount, role, teamname} = useSelector(state => getTeamMeta(state, teamID))
  // Undefined for a team without a recorded level, and passed on to Activity like that.
  const level = useSelector(({teams}) => teams.activityLevels.teams.get(teamID))
  const isNew = useSelector(({teams}) => teams.newTeams.has(teamID))
  // Derived from two parts of the store, the requests to join and the users who were reset. The
  // badge is left out at 0.
  const badge = useSelector(({teams}) =>
    getTeamRowBadgeCount(teams.newTeamRequests, teams.teamIDToResetUsers, teamID)
  )
  // TeamMenu has no switch of its own for being shown, so the popup hook decides when it is
  // rendered and supplies hide as its onHidden.
  const {popup, toggleShowingPopup} = usePopup2(({hide}) => <TeamMenu teamID={teamID} onHidden={hide} />)
  const icon = (
    <Box>
      <Avatar isTeam size={32} teamname={teamname} />
      {badge > 0 && <Badge badgeNumber={badge} badgeStyle={styles.badge} />}
      {isAdminOrOwner(role) && (
        <Box style={styles.crown}>
          <RoleCrown fontSize={11} teamRole={role} />
        </Box>
      )}
    </Box>
  )
  const body = (
    <Box2 fullWidth direction="vertical" style={styles.body}>
      <TeamName isOpen={isOpen} name={teamname} />
      <Box2 direction="horizontal" gap="xtiny">
        {isNew && <NewMeta />}
        <Text type="BodySmall">{describeMemberCount(memberCount)}</Text>
      </Box2>
      <Activity level={level} />
    </Box2>
  )
  // Someone outside the team still sees the chat button, but disabled and with a tooltip that
  // gives the reason. The conversation is looked up by teamname, while the rest of the row works
  // with teamID.
  const action = (
    <Box2 direction="horizontal" gap="tiny">
      {showChat && (
        <RowButton
          disabled={!isMember}
          hint={`Chat in ${teamname}`}
          icon="iconfont-chat"
          tooltip={isMember ? undefined : 'You are not a member of this team.'}
          onClick={() => dispatch(createPreviewConversation({reason: 'teamRow', teamname}))}
        />
      )}
      <RowButton
        hint={`More actions for ${teamname}`}
        icon="iconfont-ellipsis"
        onClick={toggleShowingPopup}
      />
    </Box2>
  )
  // The popup is a sibling of the list item and not a child. A click inside the menu would
  // otherwise bubble through React's tree to the row's onClick and open the team as well.
  return (
    <>
      <ListItem2
        action={action}
        body={body}
        firstItem={firstItem}
        height={72}
        icon={icon}
        iconStyleOverride={styles.icon}
        style={styles.row}
        type="Small"
        onClick={() => open({props: {teamID}, selected: 'team'})}
      />
      {popup}
    </>
  )
}

/**
 * The crown's box is 17 by 17, so a radius of 9, just over half of that, makes it a circle.
 * Negative offsets let the badge and the crown stick out past the corners of the avatar. The icon
 * column is 64 wide for an avatar of 32.
 */
const useStyles = styleSheetCreate(colors => ({
  badge: {position: 'absolute', right: -10, top: -8},
  body: {paddingRight: globalMargins.tiny, paddingVertical: globalMargins.tiny},
  crown: {
    ...globalStyles.flexBoxCenter,
    backgroundColor: colors.white,
    borderRadius: 9,
    bottom: -5,
    height: 17,
    position: 'absolute',
    right: -5,
    width: 17,
  },
  icon: {...globalStyles.flexBoxCenter, bottom: 0, position: 'absolute', top: 0, width: 64},
  row: {backgroundColor: colors.white},
}))
