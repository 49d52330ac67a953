import {NewInput, Text} from '@/common-adapters'
import {createSetTeamWizardChannels} from '@/constants/actions/teams'
import {newTeamWizardTeamID} from '@/constants/teams/ids'
import {toChannelname} from '@/constants/teams/names'
import {useDispatch, useSelector} from '@/util/container'
import {Step} from '../common/step'
import {NameRows, useNameRows} from './name-rows'
import {useKeptAnswers} from './use-kept-answers'

export const suggestedChannels = ['hellos', 'random', '']
export const channelsPicture = 'icon-illustration-teams-channels-460-96'

export const ChannelFields = ({list}: {list: ReturnType<typeof useNameRows>}) => (
  <>
    <Text type="BodySmall">Channels can be joined by anyone in the team, unlike subteams.</Text>
    <NewInput disabled containerStyle={{opacity: 0.4}} value="#general" />
    <NameRows clean={toChannelname} list={list} maxLength={20} noun="channel" prefix="#" />
  </>
)

export const CreateChannel = () => {
  const dispatch = useDispatch()
  const list = useNameRows(useSelector(({teams}) => teams.newTeamWizard.channels) ?? suggestedChannels)
  const channels = [...new Set(list.names)].filter(name => name !== 'general')
  useKeptAnswers({channels: list.names})
  const label =
    channels.length > 0 ? `Continue with ${channels.length + 1} channels` : 'Continue without channels'
  return (
    <Step
      button={{label, onClick: () => dispatch(createSetTeamWizardChannels({channels}))}}
      picture={channelsPicture}
      teamID={newTeamWizardTeamID}
      title="Create channels"
    >
      <ChannelFields list={list} />
      {channels.length === 0 && (
        <Text type="BodySmall">
          Your team will be a simple conversation. You can always make it a big team later by adding channels.
        </Text>
      )}
    </Step>
  )
}
