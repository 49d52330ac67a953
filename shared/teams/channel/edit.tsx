import {useState} from 'react'
import {NewInput, Text} from '@/common-adapters'
import {
  createLoadTeamChannelList,
  createUpdateChannelName,
  createUpdateTopic,
} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {toChannelname} from '@/constants/teams/names'
import {carryOut} from '@/util/carry-out'
import {useDispatch} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'
import {DescriptionInput} from '../common/description-input'
import {Step} from '../common/step'

export const EditChannel = ({route}: ScreenProps<'teamEditChannel'>) => {
  const {afterEdit, conversationIDKey, teamID, ...old} = route.params
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const [name, setName] = useState(old.channelname)
  const [savedName, setSavedName] = useState(name)
  const [description, setDescription] = useState(old.description)
  const save = async () => {
    const channel = {conversationIDKey, teamID}
    if (name !== savedName)
      await carryOut(dispatch, () => createUpdateChannelName({...channel, newChannelName: name}))
    setSavedName(name)
    if (description !== old.description)
      await carryOut(dispatch, () => createUpdateTopic({...channel, newTopic: description}))
  }
  const {error, submit, waiting} = useDialogCall(
    // The new name counts even if the description is refused.
    () => save().finally(() => dispatch(createLoadTeamChannelList({teamID}))),
    () => {
      close()
      afterEdit?.()
    }
  )
  const isGeneral = old.channelname === 'general'
  const isSame = name === savedName && description === old.description
  return (
    <Step
      button={{
        disabled: !waiting && (isSame || !name || !old.channelname),
        label: 'Save',
        onClick: () => submit(),
        waiting,
      }}
      error={error}
      isLocked={waiting}
      teamID={teamID}
      title={`#${old.channelname}`}
    >
      <NewInput
        autoCapitalize="none"
        autoFocus={!isGeneral}
        disabled={isGeneral}
        maxLength={Math.max(16, old.channelname.length)}
        placeholder="channelname"
        prefix="#"
        value={name}
        onChangeText={text => setName(toChannelname(text))}
      />
      {isGeneral && <Text type="BodySmall">You can't edit the #general channel's name.</Text>}
      <DescriptionInput
        hoverPlaceholder="What is this channel about?"
        value={description}
        onChangeText={setDescription}
      />
    </Step>
  )
}
