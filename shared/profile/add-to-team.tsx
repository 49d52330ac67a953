import {useEffect, useState} from 'react'
import {useStore} from 'react-redux'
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
import {
  createAddUserToTeams,
  createClearAddUserToTeamsResults,
  createGetTeamProfileAddList,
  createSetTeamProfileAddList,
} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getRole} from '@/constants/teams/permissions'
import type {TeamRoleType} from '@/constants/teams/roles'
import {getTeamID} from '@/constants/teams/selectors'
import type {RootState} from '@/reducers'
import {globalMargins, globalStyles, padding, styleSheetCreate} from '@/styles'
import {FloatingRolePicker, sendNotificationFooter} from '@/teams/role-picker'
import {useTeamsSubscribe} from '@/teams/use-subscriptions'
import {useDispatch, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {useLoadAction} from '@/util/use-load-action'
import {useNavigate} from '@/util/use-navigate'
import {useTicks} from '@/util/use-ticks'

const ownerDisabledReason = (state: RootState, teamnames: ReadonlyArray<string>) => {
  for (const name of teamnames) {
    if (name.includes('.')) return `${name} is a subteam which cannot have owners.`
    if (getRole(state, getTeamID(state, name)) !== 'owner') return `You are not an owner of ${name}.`
  }
  return undefined
}

/** Adds one person to several of the user's teams. */
export const AddToTeam = ({route}: ScreenProps<'profileAddToTeam'>) => {
  const {username} = route.params
  const styles = useStyles()
  const dispatch = useDispatch()
  const {getState} = useStore<RootState>()
  const {close} = useNavigate()
  useTeamsSubscribe()
  const {error, hasLoaded, reload} = useLoadAction(createGetTeamProfileAddList({username}), username)
  const candidates = useSelector(({teams}) => teams.teamProfileAddList)
  const failure = useSelector(
    ({teams}) => teams.addUserToTeamsState === 'failed' && teams.addUserToTeamsResults
  )
  useEffect(
    () => () => {
      dispatch(createClearAddUserToTeamsResults())
      dispatch(createSetTeamProfileAddList({teamlist: []}))
    },
    [dispatch]
  )

  const {ticked, toggle} = useTicks()
  const [chosenRole, setChosenRole] = useState<TeamRoleType>('writer')
  const [isPicking, setIsPicking] = useState(false)
  const [sendChatNotification, setSendChatNotification] = useState(true)
  // After a partial failure, those that have taken the person drop out.
  const teams = ticked.filter(name => candidates.some(team => team.teamName === name && !team.disabledReason))
  const noOwner = useSelector(state => ownerDisabledReason(state, teams))
  if (noOwner && chosenRole === 'owner') setChosenRole('admin')
  const {submit, waiting} = useCall(
    () => createAddUserToTeams({role: chosenRole, sendChatNotification, teams, user: username}),
    {
      onSuccess: () => (getState().teams.addUserToTeamsState === 'succeeded' ? close() : reload()),
    }
  )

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
  return (
    <Modal
      banners={<ErrorBanner error={failure} />}
      footer={{content: footer}}
      header={{leftButton: <CancelLink onClick={close} />}}
    >
      <Box2 centerChildren fullWidth direction="horizontal" gap="xtiny" style={styles.padded}>
        <Text type="Header">Add</Text>
        <Avatar size={16} username={username} />
        <Text type="Header">{username} to...</Text>
      </Box2>
      {error && <LoadFailed error={error} what="your teams" onRetry={reload} />}
      {!error && !hasLoaded && <ProgressIndicator />}
      {hasLoaded && !candidates.length && (
        <Text center style={styles.padded} type="Body">
          {"Looks like you haven't joined any teams yet yourself!\nYou can join teams over in the Teams tab."}
        </Text>
      )}
      {candidates.map(({disabledReason, open, teamName}) => (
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

const useStyles = styleSheetCreate(() => ({
  padded: {padding: globalMargins.small},
  row: {...padding(globalMargins.tiny, globalMargins.small), alignItems: 'center', width: '100%'},
  team: {alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: globalMargins.xsmall},
  words: {alignItems: 'flex-start', flexShrink: 1},
}))
