import type {Message} from '@/constants/chat'
import {showAlert} from '@/platform/alert'
import {leftToRight} from '@/util/directions'
import {wordsOf} from './quoted'

const longest = 100

const nameOf = (message: Message) => {
  const words =
    message.type === 'attachment' ? message.title || leftToRight(message.fileName) : wordsOf(message)
  const letters = [...(words ?? '')]
  return letters.length > longest ? `${letters.slice(0, longest).join('').trimEnd()}…` : letters.join('')
}

/** It can't be brought back, and the thread may have moved under the finger: so it says which one. */
export const askToDelete = (message: Message, onDelete: () => void) =>
  showAlert('Delete this message?', nameOf(message), [
    // Not "Cancel", which leads here from a message that could not be sent.
    {style: 'cancel', text: 'Keep'},
    {onPress: onDelete, style: 'destructive', text: 'Delete'},
  ])
