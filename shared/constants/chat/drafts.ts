import type {Attempt, PathAndOutboxID, Recording} from '@/constants/actions/chat/attachments'
import logger from '@/engine/logger'
import type {MessageID} from './ids'

/** What the user has sent, until the service has answered. */
export type Parcel = {tried: Attempt} & (
  | {kind: 'text'; replyTo?: MessageID; text: string}
  | ({kind: 'recording'} & Recording)
  | ({
      kind: 'file'
      /** Why the service has refused it. It waits for the user then. */
      refusal?: {code: number; desc: string}
      title: string
    } & PathAndOutboxID)
)

export interface Draft {
  /** In seconds, if the text is to explode sooner than the next message in its conversation would. */
  lifetime?: number
  parcels?: ReadonlyArray<Parcel>
  text: string
}

/** Nobody types it, and JSON spells it out. */
const mark = '\u001e'

/**
 * The service keeps one text for each conversation, and keeps it safe. Whatever else has to outlast this run of the
 * app follows the user's own words there, so that neither is ever saved without the other.
 */
export const packDraft = ({lifetime, parcels = [], text}: Draft) => {
  const isPlain = !lifetime && parcels.length === 0 && !text.includes(mark)
  // The service would search for the rest, too. While something is on its way, the search has to wait for that.
  if (text.startsWith('/giphy'))
    return parcels.length === 0 ? text : mark + JSON.stringify({lifetime, parcels, text})
  return isPlain ? text : text + mark + JSON.stringify({lifetime, parcels})
}

export const unpackDraft = (packed: string): Draft => {
  const end = packed.lastIndexOf(mark)
  if (end < 0) return {text: packed}
  const text = packed.slice(0, end)
  try {
    return {text, ...JSON.parse(packed.slice(end + 1))}
  } catch {
    logger.warn('A draft has something unreadable in it')
    return {text}
  }
}
