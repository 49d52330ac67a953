import {Text} from '@/common-adapters'
import {createMessageSetEditing, createSetUnsavedEdit} from '@/constants/actions/chat'
import type {OfMessage} from '@/constants/actions/chat/of-conversation'
import {type ConversationIDKey, getMessage, isGone} from '@/constants/chat'
import {useDispatch, useSelector} from '@/util/container'
import {Panel} from './panel'

/** Edits that have failed while the user was writing something else, or ended with the app, to be taken up again. */
export const UnsavedEdits = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const edits = useSelector(state => state.chat2.unsavedEditMap.get(conversationIDKey))
  return [...(edits ?? [])].map(([ordinal, text]) => (
    <UnsavedEdit key={ordinal} message={{conversationIDKey, ordinal}} text={text.stringValue()} />
  ))
}

const UnsavedEdit = ({message: ids, text}: {message: OfMessage; text: string}) => {
  const dispatch = useDispatch()
  const message = useSelector(state => getMessage(state, ids.conversationIDKey, ids.ordinal))
  // Still on its way to the service.
  if (message && 'submitState' in message && message.submitState === 'editing') return null
  // What would have exploded with its message doesn't outlast it.
  if (message && 'exploded' in message && message.exploded) return null
  const isDeleted = isGone(message)
  // In a new run of the app, its part of the thread may not be loaded.
  const canEdit = !!message && !isDeleted
  return (
    <Panel
      closeHint="Discard the edit"
      title={isDeleted ? 'The message was deleted before your edit was saved:' : 'Your edit was not saved:'}
      onClose={() => dispatch(createSetUnsavedEdit(ids))}
    >
      <Text selectable lineClamp={canEdit ? 2 : undefined} type="BodySmall">
        {text}
      </Text>
      {canEdit && (
        <Text type="BodySmallSemiboldPrimaryLink" onClick={() => dispatch(createMessageSetEditing(ids))}>
          Edit again
        </Text>
      )}
    </Panel>
  )
}
