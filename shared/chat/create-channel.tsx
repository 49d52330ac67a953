import {useState} from 'react'
import {LabeledInput} from '@/common-adapters'
import {createClearModals} from '@/constants/actions/route-tree'
import {createCreateChannel} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {DescriptionInput} from '@/teams/common/description-input'
import {Step} from '@/teams/common/step'
import {useDispatch} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'

export const CreateChannelModal = ({route}: ScreenProps<'chatCreateChannel'>) => {
  const {navToChatOnSuccess = true, teamID} = route.params
  const dispatch = useDispatch()
  const [channelname, setChannelname] = useState('')
  const [description, setDescription] = useState('')
  const {error, submit, waiting} = useDialogCall(
    () => createCreateChannel({channelname, description, navToChatOnSuccess, teamID}),
    () => dispatch(createClearModals())
  )
  return (
    <Step
      button={{disabled: !channelname, label: 'Save', onClick: () => submit(), waiting}}
      error={error}
      isLocked={waiting}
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
