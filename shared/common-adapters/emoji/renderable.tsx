/*
 * Brings emoji from the service and the picker into the form that is drawn: a stock name, or the
 * URL of a picture. A team's record first becomes EmojiData, from which come both the text for a
 * message and the RenderableEmoji; a reacji becomes a RenderableEmoji directly. Whatever its
 * source, renderEmoji draws it.
 */
import type {ImageStyle, StyleProp, TextStyle} from 'react-native'
import type {RenderableEmoji} from '@/constants/chat/reacjis'
import type {Emoji as RPCEmoji, UserReacji} from '@/constants/protocol/calls/chat-records'
import {EmojiLoadSourceTyp} from '@/constants/protocol/chat1/enums'
import {CustomEmoji} from './custom-emoji'
import type {EmojiData} from './data'
import {Emoji} from './emoji'

/** The service's record of a team's own emoji as one for the picker. Stills take the place of moving pictures. */
export const RPCToEmojiData = (emoji: RPCEmoji, noAnimation: boolean, category = ''): EmojiData => {
  const {alias, noAnimSource, source, teamname} = emoji
  // A still of another type, or one with an empty address, gives way to the moving picture below.
  const still = noAnimation && noAnimSource.typ === EmojiLoadSourceTyp.httpsrv ? noAnimSource.httpsrv : ''
  return {
    category,
    short_name: alias,
    short_names: [alias],
    teamname: teamname ?? undefined,
    ...(source.typ === EmojiLoadSourceTyp.str
      ? {userEmojiRenderStock: source.str}
      : {userEmojiRenderUrl: still || source.httpsrv}),
  }
}

export const RPCUserReacjiToRenderableEmoji = (reacji: UserReacji, noAnimation: boolean): RenderableEmoji => {
  const {customAddr, customAddrNoAnim, name} = reacji
  // The name is looked up as it stands, so it must bring its colons.
  if (!customAddr) return {renderStock: name}
  return {renderUrl: (noAnimation && customAddrNoAnim) || customAddr}
}

const isCustom = (emoji: EmojiData) => !!(emoji.userEmojiRenderUrl || emoji.userEmojiRenderStock)

/** The text that stands for an emoji in a message; the suffix is a skin tone, as ":skin-tone-2:". */
export const getEmojiStr = (emoji: EmojiData, suffix = '') =>
  `:${emoji.short_name}:${isCustom(emoji) ? '' : suffix}`

/**
 * An alias is drawn as its stock emoji and drops the suffix: party for ":+1:" gives ":+1:" here,
 * but ":party:" in getEmojiStr.
 */
export const emojiDataToRenderableEmoji = (emoji: EmojiData, suffix = ''): RenderableEmoji => ({
  renderStock: emoji.userEmojiRenderStock ?? `:${emoji.short_name}:${suffix}`,
  renderUrl: emoji.userEmojiRenderUrl,
})

interface Options {
  customStyle?: StyleProp<ImageStyle>
  emoji: RenderableEmoji
  size: number
  style?: StyleProp<TextStyle>
}

export const renderEmoji = ({customStyle, emoji, size, style}: Options) => {
  const {renderStock, renderUrl} = emoji
  // The URL goes first because emojiDataToRenderableEmoji fills in renderStock even for a picture,
  // with a name that the stock table may lack.
  if (renderUrl) return <CustomEmoji size={size} src={renderUrl} style={customStyle} />
  return renderStock ? <Emoji emojiName={renderStock} size={size} style={style} /> : null
}
