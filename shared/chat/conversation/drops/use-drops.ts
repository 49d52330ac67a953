/*
 * Splits a drop into texts and files and dispatches what follows from them. One text with exactly
 * one file is taken as a pair, where the text is either the file's caption or the address it came
 * from. In other mixtures the two kinds are handled apart.
 */
import {createSetUnsentText} from '@/constants/actions/chat'
import {type ConversationIDKey, getMeta} from '@/constants/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {dispatchAll} from '@/util/listener'
import {askForTitles} from '../ask-for-titles'
import type {Dropped} from './drop-view-props'

/** Texts go into the input, and files to where they get their titles. */
export const useDrops = (conversationIDKey: ConversationIDKey) => {
  const dispatch = useDispatch()
  const cannotWrite = useSelector(state => getMeta(state, conversationIDKey).cannotWrite)
  const onFailed = (error: unknown) =>
    dispatchAll(dispatch, failedTo(conversationIDKey, 'add what was dropped', error))
  const onDropped = (items: ReadonlyArray<Dropped>) => {
    // Where the user can't write, the drop is ignored without an error.
    if (cannotWrite) return
    const texts = items.flatMap(item => ('content' in item ? [item.content] : []))
    const files = items.flatMap(item => ('content' in item ? [] : [item.originalPath]))
    const [text = ''] = texts
    const isPair = texts.length === 1 && files.length === 1
    // A picture from a page comes with its address, which says more than the picture.
    const isLink = isPair && text.startsWith('http')
    if (isPair && !isLink) {
      dispatch(askForTitles(conversationIDKey, files, texts))
      return
    }
    // Texts 'one' and 'two' become 'one\rtwo'. With a file beside them they are no pair, so that
    // file is asked about without a title.
    if (texts.length > 0)
      dispatch(createSetUnsentText({conversationIDKey, text: new HiddenString(texts.join('\r'))}))
    if (files.length > 0 && !isLink) dispatch(askForTitles(conversationIDKey, files))
  }
  return {onDropped, onFailed}
}
