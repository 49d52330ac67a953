import {useState} from 'react'
import {Banner, ErrorBanner} from '@/common-adapters'
import {createCreateChannel} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {carryOut} from '@/util/carry-out'
import {useDispatch} from '@/util/container'
import {useCall} from '@/util/use-call'
import {listInWords, pluralize} from '@/util/words'
import {Step} from '../common/step'
import {ChannelFields, channelsPicture, suggestedChannels} from '../new-team/channels'
import {useNameRows} from '../new-team/name-rows'

export const CreateChannels = ({route}: ScreenProps<'teamCreateChannels'>) => {
  const {teamID} = route.params
  const dispatch = useDispatch()
  const list = useNameRows(suggestedChannels)
  const [created, setCreated] = useState<ReadonlyArray<string>>([])
  const channelnames = [...new Set(list.names)]
  const [sent, setSent] = useState<typeof list.rows>()
  const create = async () => {
    const done: string[] = []
    try {
      for (const channelname of channelnames) {
        await carryOut(dispatch, () => createCreateChannel({channelname, teamID}))
        done.push(channelname)
      }
    } catch (problem) {
      setCreated(done)
      // The next try is for the rest.
      list.setRows(rows => rows.filter(({name}) => !done.includes(name)))
      throw problem
    }
  }
  const {error, submit, waiting} = useCall(create, {onSuccess: () => setSent(list.rows)})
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
        onClick: () => submit(),
        waiting,
      }}
      isLocked={waiting}
      picture={channelsPicture}
      teamID={teamID}
      title="Create channels"
    >
      <ChannelFields list={list} />
    </Step>
  )
}
