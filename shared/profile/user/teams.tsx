import {Avatar, Box, Box2, ClickableBox, Icon, TeamInfo, TeamName, Text, usePopup2} from '@/common-adapters'
import {getDetails, type TeamShowcaseEntry} from '@/constants/tracker'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

/** The teams that a user features. */
export const Teams = ({username}: {username: string}) => {
  const styles = useStyles()
  const {open} = useNavigate()
  const featured = useSelector(root => getDetails(root, username).teamShowcase)
  const mayEdit = useSelector(
    ({config, teams}) => config.username === username && teams.teamRoleMap.roles.size > 0
  )
  if (!mayEdit && !featured.length) return null
  const edit = () => open('profileShowcaseTeamOffer')
  return (
    <Box>
      <Box2 fullWidth alignItems="center" direction="horizontal" gap="tiny">
        <Text type="BodySmallSemibold">Teams</Text>
        {mayEdit && <Icon fontSize={16} hint="Edit featured teams" type="iconfont-edit" onClick={edit} />}
      </Box2>
      {!featured.length && (
        <ClickableBox role="button" style={styles.row} onClick={edit}>
          <Icon type="icon-team-placeholder-avatar-32" />
          <Text type="BodyPrimaryLink">Feature the teams you're in</Text>
        </ClickableBox>
      )}
      {featured.map(team => (
        <TeamShowcase key={team.name} team={team} />
      ))}
    </Box>
  )
}

const TeamShowcase = ({team}: {team: TeamShowcaseEntry}) => {
  const styles = useStyles()
  const {popup, toggleShowingPopup} = usePopup2(({hide}) => <TeamInfo visible {...team} onHidden={hide} />)
  return (
    <>
      <ClickableBox role="button" style={styles.row} onClick={toggleShowingPopup}>
        <Avatar size={32} teamname={team.name} />
        <TeamName isOpen={team.isOpen} name={team.name} />
      </ClickableBox>
      {popup}
    </>
  )
}

const useStyles = styleSheetCreate(() => ({
  row: {alignItems: 'center', flexDirection: 'row', gap: globalMargins.tiny, height: 44},
}))
