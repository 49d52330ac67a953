/*
 * Asks for confirmation before a conversation's whole history is deleted for everyone. Confirming
 * goes through useDialogCall, which is given the delete action and a second step that clears the
 * modals, and its error and waiting state feed the same dialog. Cancelling runs close and sends
 * nothing.
 */
import {ConfirmModal} from '@/common-adapters'
import {createMessageDeleteHistory} from '@/constants/actions/chat'
import {createClearModals} from '@/constants/actions/route-tree'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useDispatch} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'

export const DeleteHistoryWarning = ({route}: ScreenProps<'chatDeleteHistoryWarning'>) => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const {conversationIDKey} = route.params
  const {error, submit, waiting} = useDialogCall(
    () => createMessageDeleteHistory({conversationIDKey}),
    () => dispatch(createClearModals())
  )
  return (
    <ConfirmModal
      confirmText="Yes, clear for everyone"
      description="You are about to delete all the messages in this conversation. For everyone."
      error={error}
      icon="icon-message-deletion-64"
      prompt="Delete conversation history?"
      waiting={waiting}
      onCancel={close}
      onConfirm={() => submit()}
    />
  )
}
