import {useState} from 'react'
import {Banner, CancelLink, ErrorBanner, LabeledInput, Switch, Text} from '@/common-adapters'
import {createCreateNewTeam, createCreateNewTeamFromConversation} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {noTeamID} from '@/constants/teams/ids'
import {getTeamNameFromID} from '@/constants/teams/selectors'
import {docsHost} from '@/constants/web-links'
import type {Action} from '@/util/action'
import {useSelector} from '@/util/container'
import openURL from '@/util/open-url'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'
import {Step} from '../common/step'

interface Props {
  /** The team above a subteam. */
  baseTeam?: string
  create: (teamname: string, joinSubteam: boolean) => Action
}

const CreateNewTeam = ({baseTeam, create}: Props) => {
  const {close} = useNavigate()
  const [name, setName] = useState('')
  const [joins, setJoins] = useState(true)
  const teamname = baseTeam ? `${baseTeam}.${name}` : name
  const disabled = name.length < 2
  // The new team takes the dialog's place.
  const {error, submit, waiting} = useDialogCall(
    () => create(teamname, !!baseTeam && joins),
    () => {}
  )
  const confirm = () => {
    if (!disabled) submit()
  }
  const banners = (
    <>
      <Banner color="blue">
        {baseTeam
          ? `You are creating a subteam of ${baseTeam}.`
          : "For security reasons, team names are unique and can't be changed, so choose carefully."}
      </Banner>
      <ErrorBanner error={error} />
    </>
  )
  return (
    <Step
      banners={banners}
      button={{disabled, label: 'Create team', onClick: confirm, waiting}}
      left={<CancelLink isLocked={waiting} onClick={close} />}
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
        onEnterKeyDown={confirm}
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
  const baseTeam = useSelector(state => getTeamNameFromID(state, route.params?.subteamOf ?? noTeamID))
  return (
    <CreateNewTeam
      baseTeam={baseTeam}
      create={(teamname, joinSubteam) => createCreateNewTeam({joinSubteam, teamname})}
    />
  )
}

export const TeamFromConversation = ({route}: ScreenProps<'chatShowNewTeamDialog'>) => {
  const {conversationIDKey} = route.params
  return (
    <CreateNewTeam create={teamname => createCreateNewTeamFromConversation({conversationIDKey, teamname})} />
  )
}
