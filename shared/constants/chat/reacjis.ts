import type {UserReacji} from '@/constants/protocol/calls/chat-records'
import {ReacjiSkinTone} from '@/constants/protocol/zarnith1/enums'

/** What it takes to draw an emoji: a picture's address or, without one, the name of a stock emoji. */
export interface RenderableEmoji {
  renderStock?: string
  renderUrl?: string
}

/** How the user likes to react. */
export interface UserReacjis {
  skinTone: ReacjiSkinTone
  topReacjis: UserReacji[]
}

export const defaultTopReacjis: UserReacji[] = [
  {name: ':+1:'},
  {name: ':-1:'},
  {name: ':tada:'},
  {name: ':joy:'},
  {name: ':sunglasses:'},
]

export const defaultUserReacjis: UserReacjis = {
  skinTone: ReacjiSkinTone.skintone1,
  topReacjis: defaultTopReacjis,
}
