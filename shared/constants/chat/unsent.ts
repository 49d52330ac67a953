import type {Attempt, PathAndOutboxID, Recording} from '@/constants/actions/chat/attachments'
import type {MessageID, Ordinal, OutboxID} from './ids'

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

/** A message that the user has taken back, though it may have been sent. It is deleted then. */
export interface TakenBack {
  outboxID: OutboxID
  /** Where it stood in its thread. If it was sent, it stands there or below. */
  place: Ordinal
}

/** What a sent message was to say instead. */
export interface UnsavedEdit {
  ordinal: Ordinal
  text: string
}

/** What the service doesn't have yet of what the user has written in a conversation. */
export interface Unsent {
  /** They wait above the input. */
  edits?: ReadonlyArray<UnsavedEdit>
  /** In seconds, if the text is to explode sooner than the next message in its conversation would. */
  lifetime?: number
  /** In the order sent. */
  parcels?: ReadonlyArray<Parcel>
  /** They wait in the input. */
  recordings?: ReadonlyArray<Recording>
  takenBack?: ReadonlyArray<TakenBack>
  /** What stands in the input, unless the draft that the service keeps says the same. */
  text?: string
}
