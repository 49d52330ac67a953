import {useState} from 'react'
import {Banner} from '@/common-adapters'
import {createCreateChannels} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useCall} from '@/util/use-call'
import {pluralize} from '@/util/words'
import {Step} from '../common/step'
import {ChannelFields, channelsPicture, suggestedChannels} from '../new-team/channels'
import {useNameRows} from '../new-team/name-rows'
import {useCreationError} from './use-creation-error'

export const CreateChannels = ({route}: ScreenProps<'teamCreateChannels'>) => {
  const {teamID} = route.params
  const list = useNameRows(suggestedChannels)
  const {clear, error} = useCreationError()
  const [sent, setSent] = useState<typeof list.rows>()
  const channelnames = [...new Set(list.names)]
  const {submit, waiting} = useCall(() => createCreateChannels({channelnames, teamID}), {
    onSuccess: () => setSent(list.rows),
  })
  const create = () => {
    clear()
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
