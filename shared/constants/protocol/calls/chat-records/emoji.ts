import type {EmojiLoadSourceTyp} from '../../chat1'
import type {ReacjiSkinTone} from '../../zarnith1'
import type {List} from './list'

/** An image on the service's own web server, or the name of a stock emoji. */
export type EmojiLoadSource =
  | {typ: typeof EmojiLoadSourceTyp.httpsrv; httpsrv: string}
  | {typ: typeof EmojiLoadSourceTyp.str; str: string}

/** A custom emoji. */
export interface Emoji {
  alias: string
  creationInfo?: {username: string} | null
  /** Another name of another emoji. */
  isAlias?: boolean
  remoteSource?: {typ: number}
  /** The still image of one that moves. */
  noAnimSource: EmojiLoadSource
  source: EmojiLoadSource
  teamname?: string | null
}

export interface EmojiGroup {
  emojis?: List<Emoji>
  name: string
}

export interface UserReacji {
  customAddr?: string | null
  customAddrNoAnim?: string | null
  name: string
}

export interface UserReacjis {
  skinTone: ReacjiSkinTone
  topReacjis?: List<UserReacji>
}
