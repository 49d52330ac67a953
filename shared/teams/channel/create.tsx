import {useEffect, useState} from 'react'
import {Banner} from '@/common-adapters'
import {createCreateChannels, createSetChannelCreationError} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useDispatch, useEvent, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {pluralize} from '@/util/words'
import {Step} from '../common/step'
import {ChannelFields, channelsPicture, suggestedChannels} from '../new-team/channels'
import {useNameRows} from '../new-team/name-rows'

export const CreateChannels = ({route}: ScreenProps<'teamCreateChannels'>) => {
  const {teamID} = route.params
  const dispatch = useDispatch()
  const list = useNameRows(suggestedChannels)
  const error = useSelector(({teams}) => teams.errorInChannelCreation)
  const [sent, setSent] = useState<typeof list.rows>()
  const channelnames = [...new Set(list.names)]
  const {submit, waiting} = useCall(() => createCreateChannels({channelnames, teamID}), {
    onSuccess: () => setSent(list.rows),
  })
  const clearError = useEvent(() => {
    dispatch(createSetChannelCreationError({error: ''}))
  })
  useEffect(() => clearError, [clearError])
  const create = () => {
    clearError()
    submit()
  }
  const count = channelnames.length
  return (
    <Step
      banners={
        sent === list.rows && !waiting && <Banner color="green">Successfully created channels.</Banner>
      }
      button={{
        disabled: count === 0,
        label: `Create ${count} ${pluralize('channel', count)}`,
        onClick: create,
        waiting,
      }}
      error={error}
      picture={channelsPicture}
      teamID={teamID}
      title="Create channels"
    >
      <ChannelFields list={list} />
    </Step>
  )
}
