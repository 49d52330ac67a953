/*
 * Draws two buttons: one switches to the teams tab and launches the creation of a team, the other
 * opens the dialog for joining one. Neither keeps state here.
 */
import {Box2, Button} from '@/common-adapters'
import {createSwitchTab} from '@/constants/actions/route-tree'
import {createLaunchNewTeamWizardOrModal} from '@/constants/actions/teams'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

/** The way to a team, below all conversations. */
export const BuildTeam = () => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const styles = useStyles()
  const createTeam = () => {
    // The switch is dispatched before the launch; the other way round, the change of tab would
    // come after what was launched.
    dispatch(createSwitchTab({tab: 'tabs.teamsTab'}))
    dispatch(createLaunchNewTeamWizardOrModal())
  }
  return (
    <Box2 centerChildren direction="vertical" gap="tiny" style={styles.footer}>
      <Button fullWidth label="Create a team" mode="Secondary" onClick={createTeam} />
      <Button fullWidth label="Join a team" mode="Secondary" onClick={() => open('teamJoinTeamDialog')} />
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({
  footer: {height: 120, paddingHorizontal: globalMargins.small},
}))
