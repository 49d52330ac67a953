import {useState} from 'react'
import {LabeledInput} from '@/common-adapters'
import {createCreateChannel} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useCreationError} from '@/teams/channel/use-creation-error'
import {DescriptionInput} from '@/teams/common/description-input'
import {Step} from '@/teams/common/step'
import {useCall} from '@/util/use-call'

export const CreateChannelModal = ({route}: ScreenProps<'chatCreateChannel'>) => {
  const {navToChatOnSuccess = true, teamID} = route.params
  const {clear, error} = useCreationError()
  const [channelname, setChannelname] = useState('')
  const [description, setDescription] = useState('')
  const {submit, waiting} = useCall(() => {
    clear()
    return createCreateChannel({channelname, description, navToChatOnSuccess, teamID})
  })
  return (
    <Step
      button={{disabled: !channelname, label: 'Save', onClick: () => submit(), waiting}}
      error={error}
      teamID={teamID}
      title="New channel"
    >
      <LabeledInput
        autoFocus
        autoCapitalize="none"
        placeholder="Channel name"
        value={channelname}
        onChangeText={setChannelname}
      />
      <DescriptionInput
        placeholder="Add a description or topic..."
        rowsMax={2}
        rowsMin={1}
        value={description}
        onChangeText={setDescription}
      />
    </Step>
  )
}
