import {useEffect, useState} from 'react'
import {Banner, Box2, HeaderHocWrapper, LabeledInput, ScrollView, WaitingButton} from '@/common-adapters'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {createCreateChannel, createSetChannelCreationError} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {createChannelWaitingKey} from '@/constants/teams/waiting-keys'
import {globalMargins} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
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
  return (
    <HeaderHocWrapper title="New channel" onBack={() => dispatch(createNavigateUp())}>
      {!!error && <Banner color="red">{capitalize(error)}</Banner>}
      <ScrollView>
        <Box2 direction="vertical" gap="small" style={{padding: globalMargins.small}}>
          <LabeledInput
            autoFocus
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
          <WaitingButton
            fullWidth
            disabled={!channelname}
            label="Save"
            waitingKey={createChannelWaitingKey(teamID)}
            onClick={() =>
              dispatch(createCreateChannel({channelname, description, navToChatOnSuccess, teamID}))
            }
          />
        </Box2>
      </ScrollView>
    </HeaderHocWrapper>
  )
}
