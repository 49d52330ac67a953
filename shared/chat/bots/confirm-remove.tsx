import {Avatar, ConfirmModal, LoadFailed} from '@/common-adapters'
import {createRemoveBotMember} from '@/constants/actions/chat'
import {createClearModals} from '@/constants/actions/route-tree'
import {type ConversationIDKey, getMeta, noConversationIDKey} from '@/constants/chat'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useDispatch, useSelector} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useBotConversationIDKey} from './use-bot-conversation'

export const ConfirmBotRemove = ({route: {params}}: ScreenProps<'chatConfirmRemoveBot'>) => {
  const {botUsername: username} = params
  const dispatch = useDispatch()
  const {conversationIDKey: found, ...finding} = useBotConversationIDKey(
    params.conversationIDKey,
    params.teamID
  )
  const {teamname, teamType} = useSelector(state => getMeta(state, found ?? noConversationIDKey))
  // The listener closes the bot's screens.
  const {error, submit, waiting} = useDialogCall(
    (conversationIDKey: ConversationIDKey) => createRemoveBotMember({conversationIDKey, username}),
    () => {}
  )
  return (
    <ConfirmModal
      content={
        finding.error && <LoadFailed error={finding.error} what="the conversation" onRetry={finding.reload} />
      }
      description={teamType === 'big' && `It will leave all channels of ${teamname}.`}
      error={error}
      header={<Avatar size={96} username={username} />}
      prompt={`Are you sure you want to uninstall ${username}?`}
      waiting={waiting}
      onCancel={() => dispatch(createClearModals())}
      onConfirm={found ? () => submit(found) : undefined}
    />
  )
}
