import {createNavigateAppend} from '@/constants/actions/route-tree'
import type {ConversationIDKey} from '@/constants/chat'

/** Leads files of the phone to the screen on which they get their titles and are sent. */
export const askForTitles = (
  conversationIDKey: ConversationIDKey,
  paths: ReadonlyArray<string>,
  titles?: ReadonlyArray<string>
) => {
  const pathAndOutboxIDs = paths.map(path => ({outboxID: null, path}))
  return createNavigateAppend({
    path: [{props: {conversationIDKey, pathAndOutboxIDs, titles}, selected: 'chatAttachmentGetTitles'}],
  })
}
