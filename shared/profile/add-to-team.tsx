/*
 * Shows the user's teams as a list to tick and adds one person to the ticked ones in a single
 * action, all with the same role. The loaded list supplies the rows and also filters the ticks, so
 * what is sent, counted and shown as ticked is the same `teams`. Those names also decide whether
 * the role of owner is on offer. A failed call loads the list anew before its error reaches the
 * banner, which lets the user try again with the teams that are left.
 */
import {useState} from 'react'
import {
  Avatar,
  Box,
  Box2,
  Button,
  CancelLink,
  Checkbox,
  ErrorBanner,
  InlineDropdown,
  LoadFailed,
  Modal,
  ProgressIndicator,
  TeamName,
  Text,
} from '@/common-adapters'
import {createAddUserToTeams} from '@/constants/actions/teams'
import {teamsTeamProfileAddListRpcPromise} from '@/constants/protocol/zarnith1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {partsToTeamname} from '@/constants/teams/names'
import {getRole} from '@/constants/teams/permissions'
import type {TeamRoleType} from '@/constants/teams/roles'
import {getTeamID} from '@/constants/teams/selectors'
import type {RootState} from '@/reducers'
import {globalMargins, globalStyles, padding, styleSheetCreate} from '@/styles'
import {FloatingRolePicker, sendNotificationFooter} from '@/teams/role-picker'
import {useTeamsSubscribe} from '@/teams/use-subscriptions'
import {carryOut} from '@/util/carry-out'
import {compareNames} from '@/util/compare-names'
import {useDispatch, useSelector} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useLoad} from '@/util/use-load'
import {useNavigate} from '@/util/use-navigate'
import {useTicks} from '@/util/use-ticks'

/**
 * Gives the reason for the first team that rules out an owner, or undefined when none does, which
 * includes an empty list. The dot is looked for before the role, so for `['acme.ops', 'acme']` the
 * answer speaks of the subteam, whatever the user's role is there.
 */
const ownerDisabledReason = (state: RootState, teamnames: ReadonlyArray<string>) => {
  for (const name of teamnames) {
    if (name.includes('.')) return `${name} is a subteam which cannot have owners.`
    if (getRole(state, getTeamID(state, name)) !== 'owner') return `You are not an owner of ${name}.`
  }
  return undefined
}

/** The user's teams, with the reason why the person can't be added to some. */
const readTeamsFor = async (username: string) =>
  ((await teamsTeamProfileAddListRpcPromise({username})) ?? [])
    .flatMap(team => (team ? {...team, teamName: partsToTeamname(team.teamName)} : []))
    .sort((a, b) => compareNames(a.teamName, b.teamName))

/** Adds one person to several of the user's teams. */
export const AddToTeam = ({route}: ScreenProps<'profileAddToTeam'>) => {
  const {username} = route.params
  const styles = useStyles()
  const dispatch = useDispatch()
  const {close} = useNavigate()
  useTeamsSubscribe()
  // The name that goes into the request is also the key of the load, so the list belongs to the
  // person on show.
  const {data: candidates, error, reload} = useLoad(() => readTeamsFor(username), username)

  // The ticks are kept apart from the list, and may hold names that it no longer offers. Use
  // `teams` below for anything that is sent or shown.
  const {ticked, toggle} = useTicks()
  const [chosenRole, setChosenRole] = useState<TeamRoleType>('writer')
  const [isPicking, setIsPicking] = useState(false)
  const [sendChatNotification, setSendChatNotification] = useState(true)
  // After a partial failure, those that have taken the person drop out.
  const teams = ticked.filter(name =>
    candidates?.some(team => team.teamName === name && !team.disabledReason)
  )
  const noOwner = useSelector(state => ownerDisabledReason(state, teams))
  // Setting state while rendering makes React render again at once, before the children. It can't
  // go round in circles, as the role is then `admin` and the condition is false. Ticking a team
  // that can't take an owner thus lowers the role for all of them, and unticking it doesn't bring
  // `owner` back.
  if (noOwner && chosenRole === 'owner') setChosenRole('admin')
  const add = async () => {
    // The action is built before anything is awaited, so it carries the role and teams as they
    // stood at the press of the button.
    const wish = createAddUserToTeams({role: chosenRole, sendChatNotification, teams, user: username})
    try {
      await carryOut(dispatch, () => wish)
    } catch (problem) {
      // Some teams may have taken the person before the failure. The new list gives those a
      // `disabledReason`, and the filter on `teams` then leaves them out of the next try.
      reload()
      // Without this `useDialogCall` would take the attempt for a success, and the banner would
      // have nothing to show.
      throw problem
    }
  }
  const {error: failure, submit, waiting} = useDialogCall(add, close)

  // The button counts `teams`, not the raw ticks: with none it is disabled, with one it reads "Add
  // to team", with three "Add to 3 teams".
  const footer = (
    <Box2 fullWidth direction="vertical" gap="tiny">
      <Box2 centerChildren fullWidth direction="horizontal" gap="tiny" style={globalStyles.flexWrap}>
        <Text type="BodySmall">{username} will be added as a</Text>
        <FloatingRolePicker
          disabledRoles={{owner: noOwner}}
          footerComponent={sendNotificationFooter(
            'Announce them in team chats',
            sendChatNotification,
            setSendChatNotification
          )}
          open={isPicking}
          presetRole={chosenRole}
          onCancel={() => setIsPicking(false)}
          onConfirm={role => {
            // The role changes only on confirmation here; cancelling closes the picker and leaves
            // `chosenRole` as it was. The notification setting has its own setter in the footer
            // and doesn't wait for this.
            setChosenRole(role)
            setIsPicking(false)
          }}
        >
          <InlineDropdown
            label={chosenRole}
            textWrapperType="BodySmallSemibold"
            onPress={() => setIsPicking(true)}
          />
        </FloatingRolePicker>
      </Box2>
      <Button
        fullWidth
        disabled={!teams.length}
        label={teams.length > 1 ? `Add to ${teams.length} teams` : 'Add to team'}
        waiting={waiting}
        onClick={() => submit()}
      />
    </Box2>
  )
  // The rows depend on `candidates` alone, not on the absence of an error, so a list that is still
  // at hand stays usable beneath a failed reload. The progress indicator needs both to be missing.
  return (
    <Modal
      banners={<ErrorBanner error={failure} />}
      footer={{content: footer}}
      header={{leftButton: <CancelLink isLocked={waiting} onClick={close} />}}
    >
      <Box2 centerChildren fullWidth direction="horizontal" gap="xtiny" style={styles.padded}>
        <Text type="Header">Add</Text>
        <Avatar size={16} username={username} />
        <Text type="Header">{username} to...</Text>
      </Box2>
      {error && <LoadFailed error={error} what="your teams" onRetry={reload} />}
      {!error && !candidates && <ProgressIndicator />}
      {candidates?.length === 0 && (
        <Text center style={styles.padded} type="Body">
          {"Looks like you haven't joined any teams yet yourself!\nYou can join teams over in the Teams tab."}
        </Text>
      )}
      {candidates?.map(({disabledReason, open, teamName}) => (
        <Checkbox
          key={teamName}
          checked={teams.includes(teamName)}
          disabled={!!disabledReason}
          labelComponent={
            <Box style={styles.team}>
              <Avatar size={48} teamname={teamName} />
              <Box style={styles.words}>
                <TeamName faint={!!disabledReason} isOpen={open} name={teamName} />
                {!!disabledReason && <Text type="BodySmall">{disabledReason}</Text>}
              </Box>
            </Box>
          }
          style={styles.row}
          onCheck={() => toggle(teamName)}
        />
      ))}
    </Modal>
  )
}

/**
 * `team` and `words` may both shrink, so that a long reason wraps beside the avatar instead of
 * widening the row.
 */
const useStyles = styleSheetCreate(() => ({
  padded: {padding: globalMargins.small},
  row: {...padding(globalMargins.tiny, globalMargins.small), alignItems: 'center', width: '100%'},
  team: {alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: globalMargins.xsmall},
  words: {alignItems: 'flex-start', flexShrink: 1},
}))
