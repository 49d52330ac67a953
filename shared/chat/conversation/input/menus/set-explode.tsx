/*
 * Shows a picker with the times after which messages can explode. A choice stays in this component
 * until Done dispatches it; canceling just closes the picker and leaves the conversation's mode as
 * it was.
 */
import {useState} from 'react'
import {FloatingPicker, Text} from '@/common-adapters'
import {createSetConvExplodingMode} from '@/constants/actions/chat'
import {
  type ConversationMeta,
  getConversationExplodingMode,
  getEffectiveRetentionPolicy,
  getMeta,
  messageExplodeDescriptions,
} from '@/constants/chat'
import {inputTextByConversation} from '@/constants/chat/input-texts'
import {useDispatch, useSelector} from '@/util/container'
import type {MenuProps} from './menu-props'

/** Where the policy lets messages explode, they can only be made to do so sooner. */
const makeItems = (meta: ConversationMeta) => {
  // With a policy of 3600 seconds, the values 0, 300, 3600 and 86400 become the policy's own entry
  // followed by 300. The 0 would mean never, and a second 3600 would double the first entry.
  const items = messageExplodeDescriptions.map(({seconds, text}) => ({label: text, value: seconds}))
  const {seconds, title, type} = getEffectiveRetentionPolicy(meta)
  if (type !== 'explode') return items
  return [
    {label: `${title} (Chat policy)`, value: seconds},
    ...items.filter(({value}) => value > 0 && value < seconds),
  ]
}

/** After how long the user's next messages explode. */
export const SetExplodePopup = ({conversationIDKey, onHidden}: MenuProps) => {
  const dispatch = useDispatch()
  const meta = useSelector(state => getMeta(state, conversationIDKey))
  const selected = useSelector(state => getConversationExplodingMode(state, conversationIDKey))
  const [touched, setTouched] = useState<number>()
  // Only undefined falls through `??`, so a chosen 0 counts and is not replaced by the stored
  // mode.
  const seconds = touched ?? selected
  const written = () => inputTextByConversation.get(conversationIDKey) ?? ''
  // React calls `written` once, on the first render, so `seen` stays the text from when the picker
  // opened. Done reads the map again, and `unseenText` is true only if the two differ.
  const [seen] = useState(written)
  return (
    <FloatingPicker
      visible
      items={makeItems(meta)}
      prompt={
        <Text center type="BodySmallSemibold">
          Explode messages after:
        </Text>
      }
      promptString="Pick a timeout"
      selectedValue={seconds}
      onCancel={onHidden}
      onDone={() => {
        dispatch(createSetConvExplodingMode({conversationIDKey, seconds, unseenText: written() !== seen}))
        onHidden()
      }}
      onHidden={onHidden}
      onSelect={setTouched}
    />
  )
}
