/*
 * Draws the top of the team page: avatar, name and role, then description, member count and
 * activity, then the buttons. Everything shown is selected from the store by team ID, and the
 * rights found there decide which controls exist. Presses either open a route or dispatch an
 * action; the share and menu popups are toggled by buttons and rendered at the end of the same
 * tree. The last slot holds either the invite button or the card that offers to feature the team.
 */
import {
  Avatar,
  Box2,
  Button,
  ClickableBox,
  Icon,
  OpenMeta,
  Text,
  touchSlop,
  usePopup2,
} from '@/common-adapters'
import {createPreviewConversation} from '@/constants/actions/chat'
import {createAddMembersWizardPushMembers, createStartAddMembersWizard} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamDetails, getTeamMeta} from '@/constants/teams/selectors'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {describeMemberCount} from '@/util/words'
import {Activity, useActivityLevels} from '../common/activity'
import {RoleLabel} from '../common/role-label'
import {useTeamLinkPopup} from '../common/use-team-link-popup'
import {TeamMenu} from '../team-menu'
import {FeatureTeamCard} from './feature-team-card'

const Name = ({teamID}: OfTeam) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const {isOpen, role, teamname} = useSelector(state => getTeamMeta(state, teamID))
  const can = useSelector(state => getCanPerformByID(state, teamID))
  const you = useSelector(({config}) => config.username)
  // Handed to the avatar only with the right to edit the description, the same right that makes
  // the avatar editable.
  const editAvatar = () => open({props: {sendChatNotification: true, teamID}, selected: 'profileEditAvatar'})
  // Keep the two actions in this order: the first starts the wizard for this team, the second puts
  // the user into it as a writer. Nobody is added by this press alone as far as the header is
  // concerned; it hands over to the wizard.
  const addSelf = () => {
    dispatch(createStartAddMembersWizard({teamID}))
    dispatch(createAddMembersWizardPushMembers({members: [{assertion: you, role: 'writer'}]}))
  }
  return (
    <Box2 direction="horizontal" gap="small">
      <Avatar
        isTeam
        editable={can.editTeamDescription}
        size={96}
        teamname={teamname}
        onEditAvatarClick={can.editTeamDescription ? editAvatar : undefined}
      />
      <Box2 alignItems="flex-start" direction="vertical" gap="xtiny" style={globalStyles.flexOne}>
        <Box2 fullWidth direction="horizontal">
          <Text selectable lineClamp={3} style={styles.name} type="Header">
            {teamname}
          </Text>
          {can.renameTeam && (
            <Icon
              hint="Rename"
              padding="tiny"
              type="iconfont-edit"
              onClick={() => open({props: {teamname}, selected: 'teamRename'})}
            />
          )}
        </Box2>
        <Box2 direction="horizontal" gap="tiny">
          {isOpen && <OpenMeta />}
          <RoleLabel fontSize={16} teamRole={role} />
          {can.joinTeam && (
            <Text standsAlone underline type="BodySmallSecondaryLink" onClick={addSelf}>
              Add yourself
            </Text>
          )}
        </Box2>
      </Box2>
    </Box2>
  )
}

export const HeaderTitle = ({teamID}: OfTeam) => {
  // The return value is unused, so the call matters for its effects alone. The level itself is
  // read from the store further down.
  useActivityLevels()
  const styles = useStyles()
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const {isMember, memberCount, showcasing, teamname} = useSelector(state => getTeamMeta(state, teamID))
  const description = useSelector(state => getTeamDetails(state, teamID).description)
  const can = useSelector(state => getCanPerformByID(state, teamID))
  // Undefined when the map has no entry for this team, and passed on as it is.
  const level = useSelector(({teams}) => teams.activityLevels.teams.get(teamID))
  // The wizard's state is shared by all teams, hence the check of its team ID. If the wizard has
  // just finished for team A, the header of team B still gets false and keeps its invite button.
  const justFinished = useSelector(
    ({teams: {addMembersWizard: wizard}}) => wizard.justFinished && wizard.teamID === teamID
  )
  // Gives both the toggle for the button and the popup element, which has to be rendered below for
  // the toggle to show anything.
  const share = useTeamLinkPopup(teamname)
  const menu = usePopup2(({hide}) => <TeamMenu teamID={teamID} onHidden={hide} />)
  // Doubles as a permission flag. When undefined, the description loses its button role and its
  // click handler, and the "Edit" button isn't rendered.
  const edit = can.editTeamDescription
    ? () => open({props: {teamID}, selected: 'teamEditTeamInfo'})
    : undefined
  // A negative member count hides the text, while zero is still described. In the last slot the
  // right to manage members comes first: without it there is neither card nor button. With it, the
  // card needs a just finished wizard, membership and a team not yet showcased; as soon as one of
  // these fails, the invite button takes its place again.
  return (
    <Box2 direction="vertical" gap="xsmall" style={styles.header}>
      <Name teamID={teamID} />
      <Box2 direction="vertical" gap="xtiny">
        {!!description && (
          <ClickableBox hitSlop={touchSlop(20)} role={edit && 'button'} onClick={edit}>
            <Text lineClamp={3} type="Body">
              {description}
            </Text>
          </ClickableBox>
        )}
        <Box2 direction="horizontal" gap="tiny">
          {memberCount >= 0 && <Text type="BodySmall">{describeMemberCount(memberCount)}</Text>}
          <Activity level={level} />
        </Box2>
      </Box2>
      <Box2 direction="horizontal" gap="tiny">
        {isMember && (
          <Button
            small
            label="Chat"
            onClick={() => dispatch(createPreviewConversation({reason: 'teamHeader', teamname}))}
          />
        )}
        {edit && <Button small label="Edit" mode="Secondary" onClick={edit} />}
        <Button small label="Share" mode="Secondary" onClick={share.toggleShowingPopup} />
        <Button
          small
          hint="Team menu"
          icon="iconfont-ellipsis"
          mode="Secondary"
          onClick={menu.toggleShowingPopup}
        />
      </Box2>
      {can.manageMembers &&
        (justFinished && isMember && !showcasing ? (
          <FeatureTeamCard teamID={teamID} />
        ) : (
          <Button
            fullWidth
            label="Add/Invite people"
            type="Success"
            onClick={() => dispatch(createStartAddMembersWizard({teamID}))}
          />
        ))}
      {share.popup}
      {menu.popup}
    </Box2>
  )
}

/**
 * Shrinking lets a long team name wrap beside the rename icon instead of pushing it out of the
 * row.
 */
const useStyles = styleSheetCreate(() => ({
  header: {paddingBottom: globalMargins.tiny, paddingHorizontal: globalMargins.small},
  name: {flexShrink: 1},
}))
