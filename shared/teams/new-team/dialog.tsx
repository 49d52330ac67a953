import {useEffect, useState} from 'react'
import {Banner, CancelLink, ErrorBanner, LabeledInput, Switch, Text} from '@/common-adapters'
import {
  createCreateNewTeam,
  createCreateNewTeamFromConversation,
  createSetTeamCreationError,
} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {noTeamID} from '@/constants/teams/ids'
import {getTeamNameFromID} from '@/constants/teams/selectors'
import {teamCreationWaitingKey} from '@/constants/teams/waiting-keys'
import {docsHost} from '@/constants/web-links'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import openURL from '@/util/open-url'
import {useNavigate} from '@/util/use-navigate'
import {upperFirst} from '@/util/words'
import {Step} from '../common/step'

interface Props {
  /** The team above a subteam. */
  baseTeam?: string
  onSubmit: (teamname: string, joinSubteam: boolean) => void
}

const CreateNewTeam = ({baseTeam, onSubmit}: Props) => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const error = useSelector(({teams}) => teams.errorInTeamCreation)
  const waiting = useAnyWaiting(teamCreationWaitingKey)
  const [name, setName] = useState('')
  const [joins, setJoins] = useState(true)
  useEffect(
    () => () => {
      dispatch(createSetTeamCreationError({error: ''}))
    },
    [dispatch]
  )
  const teamname = baseTeam ? `${baseTeam}.${name}` : name
  const disabled = name.length < 2
  const submit = () => {
    if (!disabled && !waiting) onSubmit(teamname, !!baseTeam && joins)
  }
  const banners = (
    <>
      <Banner color="blue">
        {baseTeam
          ? `You are creating a subteam of ${baseTeam}.`
          : "For security reasons, team names are unique and can't be changed, so choose carefully."}
      </Banner>
      <ErrorBanner error={upperFirst(error)} />
    </>
  )
  return (
    <Step
      banners={banners}
      button={{disabled, label: 'Create team', onClick: submit, waiting}}
      left={<CancelLink onClick={close} />}
      teamID={noTeamID}
      title="Create a team"
    >
      <LabeledInput
        autoFocus
        autoCapitalize="none"
        disabled={waiting}
        maxLength={16}
        placeholder="Name your team"
        value={name}
        onChangeText={setName}
        onEnterKeyDown={submit}
      />
      {!!baseTeam && (
        <>
          <Text style={!name && {opacity: 0}} type="BodySmall">
            This team will be named <Text type="BodySmallSemibold">{teamname}</Text>
          </Text>
          <Switch align="left" label="Join this subteam." on={joins} onClick={() => setJoins(!joins)} />
          <Text type="BodySmallPrimaryLink" onClick={() => openURL(`https://${docsHost}/docs/teams/design`)}>
            Learn more
          </Text>
        </>
      )}
    </Step>
  )
}

export const NewTeamDialog = ({route}: ScreenProps<'teamNewTeamDialog'>) => {
  const dispatch = useDispatch()
  const baseTeam = useSelector(state => getTeamNameFromID(state, route.params?.subteamOf ?? noTeamID))
  return (
    <CreateNewTeam
      baseTeam={baseTeam}
      onSubmit={(teamname, joinSubteam) => dispatch(createCreateNewTeam({joinSubteam, teamname}))}
    />
  )
}

export const TeamFromConversation = ({route}: ScreenProps<'chatShowNewTeamDialog'>) => {
  const dispatch = useDispatch()
  const {conversationIDKey} = route.params
  return (
    <CreateNewTeam
      onSubmit={teamname => dispatch(createCreateNewTeamFromConversation({conversationIDKey, teamname}))}
    />
  )
}
