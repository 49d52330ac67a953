import {memo} from 'react'
import {StyleSheet} from 'react-native'
import {Box, ClickableBox, Emoji} from '@/common-adapters'
import {type EmojiData, skinTones} from '@/common-adapters/emoji/data'
import {emojiDataToRenderableEmoji, getEmojiStr, renderEmoji} from '@/common-adapters/emoji/renderable'
import type {EmojiSkinTone} from '@/constants/chat'
import type {RenderableEmoji} from '@/constants/chat/reacjis'

const emojiSize = 32
export const cellSize = emojiSize + 10

export interface Choosing {
  onChoose: (emojiText: string, emoji: RenderableEmoji) => void
  skinTone?: EmojiSkinTone
}

const getSkinToneModifierStrIfAvailable = (emoji: EmojiData, tone?: EmojiSkinTone) =>
  tone && emoji.skin_variations?.has(tone) ? `:skin-tone-${skinTones.indexOf(tone) + 1}:` : ''

/** An emoji in the user's skin tone: its text, how it is drawn, and its choice. */
export const choiceOf = (emoji: EmojiData, {onChoose, skinTone}: Choosing) => {
  const suffix = getSkinToneModifierStrIfAvailable(emoji, skinTone)
  const text = getEmojiStr(emoji, suffix)
  const drawn = emojiDataToRenderableEmoji(emoji, suffix)
  return {choose: () => onChoose(text, drawn), drawn, text}
}

const EmojiCell = memo(({emoji, ...choosing}: Choosing & {emoji: EmojiData}) => {
  const {choose, drawn, text} = choiceOf(emoji, choosing)
  // There are hundreds on view, so a stock one is a single text.
  return emoji.userEmojiRenderUrl || emoji.userEmojiRenderStock ? (
    <ClickableBox aria-label={text} role="button" style={styles.custom} onClick={choose}>
      {renderEmoji({emoji: drawn, size: emojiSize})}
    </ClickableBox>
  ) : (
    <Emoji emojiName={text} style={styles.stock} onClick={choose} />
  )
})

/** Wraps where it has more emoji than fit into a line. */
export const EmojiRow = ({emojis, ...choosing}: Choosing & {emojis: ReadonlyArray<EmojiData>}) => (
  <Box style={styles.row}>
    {emojis.map(emoji => (
      // A team's emoji may have the name of a stock one.
      <EmojiCell key={`${emoji.category} ${emoji.short_name}`} {...choosing} emoji={emoji} />
    ))}
  </Box>
)

const cell = {height: cellSize, width: cellSize}

const styles = StyleSheet.create({
  custom: {...cell, alignItems: 'center', justifyContent: 'center'},
  row: {flexDirection: 'row', flexWrap: 'wrap'},
  stock: {
    ...cell,
    fontSize: emojiSize - 2,
    lineHeight: cellSize,
    overflow: 'hidden',
    position: 'static',
    textAlign: 'center',
  },
})
