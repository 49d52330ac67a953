import {AvatarLine, ConfirmModal} from '@/common-adapters'
import {createChannelSetMemberSelected, createLoadTeamChannelList} from '@/constants/actions/teams'
import {keyToConversationID} from '@/constants/chat/ids'
import {localRemoveFromConversationLocalRpcPromise} from '@/constants/protocol/chat1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {stringifyPeople} from '@/constants/teams/names'
import {useDispatch} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'
import {Marked} from '../dialogs/marked'
import {useChannelInfo} from './use-channel-info'

export const ConfirmRemoveFromChannel = ({route}: ScreenProps<'teamReallyRemoveChannelMember'>) => {
  const {conversationIDKey, members, teamID} = route.params
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const {channelname} = useChannelInfo(teamID, conversationIDKey)
  const {error, submit, waiting} = useDialogCall(
    () =>
      localRemoveFromConversationLocalRpcPromise({
        convID: keyToConversationID(conversationIDKey),
        usernames: [...members],
      }),
    () => {
      dispatch(
        createChannelSetMemberSelected({clearAll: true, conversationIDKey, selected: false, username: ''})
      )
      close()
      dispatch(createLoadTeamChannelList({teamID}))
    }
  )
  return (
    <ConfirmModal
      confirmText="Remove from channel"
      error={error}
      header={
        <Marked icon="iconfont-block">
          <AvatarLine layout="horizontal" maxShown={5} size={64} usernames={members} />
        </Marked>
      }
      prompt={`Remove ${stringifyPeople(members)} from #${channelname}?`}
      waiting={waiting}
      onCancel={close}
      onConfirm={() => submit()}
    />
  )
}
