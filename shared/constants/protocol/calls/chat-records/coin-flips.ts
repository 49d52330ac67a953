/*
 * Types the state of a coin flip as the client is told of it: `phase` gives the progress, while
 * `resultInfo` and `errorInfo` hold an outcome or a failure if there is one. Both of those are
 * unions that are read by their `typ`.
 */
import type {UICoinFlipErrorTyp, UICoinFlipPhase, UICoinFlipResultTyp} from '../../chat1'
import type {List} from './list'

export interface UICoinFlipStatus {
  /** PNG pictures as base64 text. */
  commitmentVisualization: string
  errorInfo?: UICoinFlipError | null
  gameID: string
  /**
   * `reveal` can be missing or null for one participant and set for another, so it needs a check
   * per entry.
   */
  participants?: List<{deviceName: string; reveal?: string | null; username: string}>
  phase: UICoinFlipPhase
  resultInfo?: UICoinFlipResult | null
  revealVisualization: string
}

interface Device {
  device: string
  user: string
}

export type UICoinFlipError =
  | {typ: typeof UICoinFlipErrorTyp.absentee; absentee: {absentees?: List<Device>}}
  | {typ: typeof UICoinFlipErrorTyp.dupreg; dupreg: Device}
  | {typ: typeof UICoinFlipErrorTyp.dupcommitcomplete; dupcommitcomplete: Device}
  | {typ: typeof UICoinFlipErrorTyp.dupreveal; dupreveal: Device}
  | {typ: typeof UICoinFlipErrorTyp.commitmismatch; commitmismatch: Device}
  | {
      /**
       * These kinds name no device or user, unlike the members above.
       */
      typ:
        | typeof UICoinFlipErrorTyp.generic
        | typeof UICoinFlipErrorTyp.timeout
        | typeof UICoinFlipErrorTyp.aborted
    }

/** Cards are numbered from 0 to 51. */
export type UICoinFlipResult =
  | {typ: typeof UICoinFlipResultTyp.number; number: string}
  | {typ: typeof UICoinFlipResultTyp.shuffle; shuffle: string[]}
  | {typ: typeof UICoinFlipResultTyp.deck; deck: number[]}
  | {typ: typeof UICoinFlipResultTyp.hands; hands: Array<{hand?: List<number>; target: string}>}
  | {typ: typeof UICoinFlipResultTyp.coin; coin: boolean}
