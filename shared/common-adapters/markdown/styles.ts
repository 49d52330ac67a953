import type {ImageStyle, StyleProp, TextStyle} from 'react-native'
import {borderRadius, globalMargins, globalStyles, padding, styleSheetCreate} from '@/styles'
import {getStyle} from '../text/text-types'

/** What a caller changes in the look of a text, by what the pieces of the text are. */
export interface StyleOverride {
  customEmoji?: StyleProp<ImageStyle>
  del?: StyleProp<TextStyle>
  em?: StyleProp<TextStyle>
  emoji?: StyleProp<TextStyle>
  fence?: StyleProp<TextStyle>
  inlineCode?: StyleProp<TextStyle>
  link?: StyleProp<TextStyle>
  mailto?: StyleProp<TextStyle>
  paragraph?: StyleProp<TextStyle>
  preview?: StyleProp<TextStyle>
  strong?: StyleProp<TextStyle>
}

export const useMarkdownStyles = styleSheetCreate(colors => {
  // A line makes room for the emoji in it.
  const {lineHeight, ...body} = getStyle('Body', colors)
  const code = {...globalStyles.fontTerminal, backgroundColor: colors.redLighter, fontSize: 15}
  return {
    blockQuote: {borderLeftColor: colors.grey, borderLeftWidth: 3, paddingLeft: globalMargins.tiny},
    bigEmoji: {...body, fontSize: 32, lineHeight: 39.5},
    del: {textDecorationLine: 'line-through'},
    em: globalStyles.italic,
    fence: {...code, color: colors.black},
    fenceBox: {
      backgroundColor: colors.redLighter,
      borderRadius,
      ...padding(globalMargins.xtiny, globalMargins.tiny),
    },
    inlineCode: {...code, ...globalStyles.rounded, color: colors.blueDarkOrBlueLight},
    link: {color: colors.blueDarkOrBlueLight},
    paragraph: body,
    preview: {color: colors.black_50},
    strong: globalStyles.fontBold,
  }
})

export type MarkdownStyles = ReturnType<typeof useMarkdownStyles>
