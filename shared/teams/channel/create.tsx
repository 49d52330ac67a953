import {useState} from 'react'
import {useStore} from 'react-redux'
import {Banner, ErrorBanner} from '@/common-adapters'
import {createCreateChannels} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import type {RootState} from '@/reducers'
import {useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {listInWords, pluralize} from '@/util/words'
import {Step} from '../common/step'
import {ChannelFields, channelsPicture, suggestedChannels} from '../new-team/channels'
import {useNameRows} from '../new-team/name-rows'
import {useCreationError} from './use-creation-error'

export const CreateChannels = ({route}: ScreenProps<'teamCreateChannels'>) => {
  const {teamID} = route.params
  const list = useNameRows(suggestedChannels)
  const {clear, error} = useCreationError()
  const created = useSelector(({teams}) => teams.channelsCreatedBeforeError)
  const {getState} = useStore<RootState>()
  const [sent, setSent] = useState<typeof list.rows>()
  const channelnames = [...new Set(list.names)]
  const {submit, waiting} = useCall(() => createCreateChannels({channelnames, teamID}), {
    onSuccess: () => {
      const {channelsCreatedBeforeError: taken, errorInChannelCreation} = getState().teams
      // The next try is for the rest.
      if (errorInChannelCreation) list.setRows(rows => rows.filter(({name}) => !taken.includes(name)))
      else setSent(list.rows)
    },
  })
  const create = () => {
    clear()
    submit()
  }
  const count = channelnames.length
  return (
    <Step
      banners={
        error ? (
          <>
            {created.length > 0 && (
              <Banner color="green">{`Created ${listInWords(created.map(name => `#${name}`))}.`}</Banner>
            )}
            <ErrorBanner error={error} />
          </>
        ) : (
          sent === list.rows && !waiting && <Banner color="green">Successfully created channels.</Banner>
        )
      }
      button={{
        disabled: count === 0,
        label: `Create ${count} ${pluralize('channel', count)}`,
        onClick: create,
        waiting,
      }}
      picture={channelsPicture}
      teamID={teamID}
      title="Create channels"
    >
      <ChannelFields list={list} />
    </Step>
  )
}
