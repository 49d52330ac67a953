/*
 * Finds a message's render type in the store and passes the ordinal on to the component for that
 * kind. A message with no recorded type is drawn as text.
 */
import {use} from 'react'
import type {Ordinal} from '@/constants/chat'
import {useSelector} from '@/util/container'
import {ConvoIDContext} from './contexts'
import {getMessageRender} from './renderers'

/** Draws a message by its kind. */
export const MessageRow = ({ordinal}: {ordinal: Ordinal}) => {
  const conversationIDKey = use(ConvoIDContext)
  // The selector gives a plain string, so a change to the message that leaves its kind alone
  // doesn't draw this component again.
  const renderType = useSelector(
    ({chat2}) => chat2.messageTypeMap.get(conversationIDKey)?.get(ordinal) ?? 'text'
  )
  const Row = getMessageRender(renderType)
  return Row ? <Row ordinal={ordinal} /> : null
}
