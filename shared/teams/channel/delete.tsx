import {useState} from 'react'
import {ConfirmModal, Icon} from '@/common-adapters'
import {createDeleteMultiChannelsConfirmed, createSetChannelSelected} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {deleteChannelWaitingKey} from '@/constants/teams/waiting-keys'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {pluralize} from '@/util/words'
import {LoadingRow} from '../common/loading-row'
import {Marked} from '../dialogs/marked'
import {useChannelList} from '../use-channels'

const describe = ([first, second, ...others]: ReadonlyArray<string>) => {
  if (!second) return `#${first}`
  return others.length > 0
    ? `#${first}, #${second} and ${others.length} other ${pluralize('channel', others.length)}`
    : `#${first} and #${second}`
}

export const DeleteChannel = ({route}: ScreenProps<'teamDeleteChannel'>) => {
  const {conversationIDKey, teamID} = route.params
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const ticked = useSelector(({teams}) => teams.teamSelectedChannels.get(teamID))
  const [keys] = useState(conversationIDKey ? [conversationIDKey] : [...(ticked ?? [])])
  const list = useChannelList(teamID)
  // Only what the question names is deleted.
  const doomed = keys.flatMap(key => list.channels?.find(channel => channel.conversationIDKey === key) ?? [])
  const isAwaited = doomed.length < keys.length && (list.loading || !!list.error)
  const confirm = () => {
    dispatch(
      createDeleteMultiChannelsConfirmed({channels: doomed.map(channel => channel.conversationIDKey), teamID})
    )
    dispatch(createSetChannelSelected({channel: '', clearAll: true, selected: false, teamID}))
  }
  return (
    <ConfirmModal
      confirmText={`Delete ${pluralize('channel', doomed.length || keys.length)}`}
      content={isAwaited && <LoadingRow error={list.error} reload={list.reload} what="the channels" />}
      description="This cannot be undone. All messages in the channel will be lost."
      header={
        <Marked icon="iconfont-trash">
          <Icon type="icon-teams-channel-64" />
        </Marked>
      }
      prompt={
        !isAwaited && doomed.length > 0 && `Delete ${describe(doomed.map(({channelname}) => channelname))}?`
      }
      waitingKey={deleteChannelWaitingKey(teamID)}
      onCancel={close}
      onConfirm={confirm}
      onConfirmDeactivated={isAwaited || doomed.length === 0}
    />
  )
}
