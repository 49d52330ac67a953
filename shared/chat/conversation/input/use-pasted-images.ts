/*
 * Turns the files of a paste event into local paths and opens the title screen with all of them at
 * once.
 */
import type {PasteHandler} from '@/common-adapters/inputs/paste-area-props'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import type {ConversationIDKey} from '@/constants/chat'
import logger from '@/engine/logger'
import {useDispatch} from '@/util/container'

/** Pictures that are pasted into the input go to where they get their captions. */
export const usePastedImages = (conversationIDKey: ConversationIDKey): PasteHandler => {
  const dispatch = useDispatch()
  return (error, files) => {
    if (error) return logger.info('onPasteImage error', error)
    const pathAndOutboxIDs = files
      .filter(file => !file.error)
      .map(({uri}) => ({outboxID: null, path: uri.slice('file://'.length)}))
      .filter(({path}) => path)
    // Without this a paste whose files have all failed would open the title screen with nothing on
    // it.
    if (pathAndOutboxIDs.length === 0) return
    dispatch(
      createNavigateAppend({
        path: [{props: {conversationIDKey, pathAndOutboxIDs}, selected: 'chatAttachmentGetTitles'}],
      })
    )
  }
}
