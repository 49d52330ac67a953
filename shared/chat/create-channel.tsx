import {useEffect, useState} from 'react'
import {LabeledInput} from '@/common-adapters'
import {createCreateChannel, createSetChannelCreationError} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {createChannelWaitingKey} from '@/constants/teams/waiting-keys'
import {Step} from '@/teams/common/step'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {capitalize} from '@/util/words'

export const CreateChannelModal = ({route}: ScreenProps<'chatCreateChannel'>) => {
  const {navToChatOnSuccess = true, teamID} = route.params
  const dispatch = useDispatch()
  const error = useSelector(({teams}) => teams.errorInChannelCreation)
  const [channelname, setChannelname] = useState('')
  const [description, setDescription] = useState('')
  useEffect(() => {
    dispatch(createSetChannelCreationError({error: ''}))
  }, [dispatch])
  const waiting = useAnyWaiting(createChannelWaitingKey(teamID))
  const save = () => dispatch(createCreateChannel({channelname, description, navToChatOnSuccess, teamID}))
  return (
    <Step
      button={{disabled: !channelname, label: 'Save', onClick: save, waiting}}
      error={waiting ? undefined : capitalize(error)}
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
      <LabeledInput
        autoCorrect
        multiline
        autoCapitalize="sentences"
        maxLength={280}
        placeholder="Add a description or topic..."
        rowsMax={2}
        rowsMin={1}
        value={description}
        onChangeText={setDescription}
      />
    </Step>
  )
}
