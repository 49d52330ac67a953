import {Avatar, Box2, Checkbox, TeamName} from '@/common-adapters'
import {createContactSettingsRefresh, createContactSettingsSaved} from '@/constants/actions/settings'
import type {TeamID} from '@/constants/teams/ids'
import {sortTeamsByName} from '@/constants/teams/selectors'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useTeamsSubscribe} from '@/teams/use-subscriptions'
import {useSelector} from '@/util/container'
import {useFreshLoadAction} from '@/util/use-fresh-load-action'
import {useEdits} from '../use-edits'
import {SaveBar} from './save-bar'

/** What the user has changed. All else shows as the service has it. */
interface Edits {
  enabled?: boolean
  indirectFollowees?: boolean
  teams?: ReadonlyArray<readonly [TeamID, boolean]>
  teamsEnabled?: boolean
}

export const ContactRestrictions = () => {
  const styles = useStyles()
  const load = useFreshLoadAction(createContactSettingsRefresh())
  const {error, settings} = useSelector(state => state.settings.chat.contactSettings)
  useTeamsSubscribe()
  const teams = sortTeamsByName(useSelector(state => state.teams.teamMeta))
  const {edit, edits, form, hasChanged, isSaved, save} = useEdits(
    ({
      enabled = !!settings?.enabled,
      indirectFollowees = settings?.allowFolloweeDegrees === 2,
      teams: changedTeams = [],
      teamsEnabled = !!settings?.allowGoodTeams,
    }: Edits) => ({
      enabled,
      indirectFollowees,
      teamsEnabled,
      // Anybody can join an open team, and one that is newer than the saved choices isn't among them. These are kept
      // also for teams that the list lacks so far.
      teamsList: new Map([
        ...teams.map(({id, isOpen}) => [id, !isOpen && !settings?.allowGoodTeams] as const),
        ...(settings?.teams ?? []).map(team => [team.teamID, team.enabled] as const),
        ...changedTeams,
      ]),
    }),
    createContactSettingsSaved
  )
  const {enabled, indirectFollowees, teamsEnabled, teamsList} = form
  const isLoaded = load.hasLoaded && !load.error
  return (
    <>
      <Checkbox
        checked={enabled}
        disabled={!isLoaded}
        label="Only let someone message you or add you to a team if..."
        onCheck={checked => edit({enabled: checked})}
      />
      {enabled && (
        <Box2 direction="vertical" gap="tiny" style={styles.indented}>
          <Checkbox checked disabled label="You follow them, or..." />
          <Checkbox
            checked={indirectFollowees}
            label="You follow someone who follows them, or..."
            onCheck={checked => edit({indirectFollowees: checked})}
          />
          <Checkbox
            checked={teamsEnabled}
            label="They're in one of these teams with you:"
            onCheck={checked => edit({teamsEnabled: checked})}
          />
          {teamsEnabled &&
            teams.map(({id, isOpen, teamname}) => (
              <TeamRow
                key={id}
                checked={!!teamsList.get(id)}
                isOpen={isOpen}
                name={teamname}
                onCheck={checked => edit({teams: [...(edits.teams ?? []), [id, checked]]})}
              />
            ))}
        </Box2>
      )}
      <SaveBar
        canSave={isLoaded && !load.loading}
        error={error}
        hasChanged={hasChanged}
        isSaved={isSaved && !error}
        load={load}
        save={save}
      />
    </>
  )
}

interface TeamRowProps {
  checked: boolean
  isOpen: boolean
  name: string
  onCheck: (checked: boolean) => void
}

const TeamRow = ({checked, isOpen, name, onCheck}: TeamRowProps) => {
  const styles = useStyles()
  return (
    <Checkbox
      checked={checked}
      labelComponent={
        <Box2 direction="horizontal" gap="tiny">
          <Avatar size={32} teamname={name} />
          <TeamName isOpen={isOpen} name={name} />
        </Box2>
      }
      style={[styles.indented, styles.team]}
      onCheck={onCheck}
    />
  )
}

const useStyles = styleSheetCreate(() => ({
  indented: {paddingLeft: globalMargins.small},
  team: {alignItems: 'center'},
}))
