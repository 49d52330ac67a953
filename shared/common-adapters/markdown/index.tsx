import {memo} from 'react'
import type {StyleProp, TextStyle} from 'react-native'
import {Box} from '../layout/box'
import {InlineText} from '../text/inline-text'
import {Guard} from './guard'
import {lineOutput, type OutputState, reactOutput} from './output'
import {parse} from './parse'
import {isAllEmoji} from './parser'
import {type StyleOverride, useMarkdownStyles} from './styles'

interface Props {
  allowFontScaling?: boolean
  children?: string
  /** For `serviceOnly`. */
  lineClamp?: number
  /** Payments are drawn in the text of a message only. */
  messageType?: OutputState['messageType']
  /** One line without formatting. */
  preview?: boolean
  /** Without formatting, but links and names stay alive. */
  serviceOnly?: boolean
  /** Keeps a text of nothing but emoji at the size of a text. */
  smallStandaloneEmoji?: boolean
  /** For `preview` and `serviceOnly`. */
  style?: StyleProp<TextStyle>
  styleOverride?: StyleOverride
}

const Parsed = ({
  allowFontScaling = false,
  children = '',
  lineClamp,
  messageType,
  preview,
  serviceOnly,
  smallStandaloneEmoji,
  style,
  styleOverride = {},
}: Props) => {
  const styles = useMarkdownStyles()
  const nodes = parse(children)
  const state = {allowFontScaling, messageType, styleOverride, styles}
  if (serviceOnly)
    return (
      <InlineText
        allowFontScaling={allowFontScaling}
        numberOfLines={lineClamp}
        style={[styles.paragraph, style]}
      >
        {lineOutput(nodes, state)}
      </InlineText>
    )
  if (preview)
    return (
      <InlineText
        allowFontScaling={allowFontScaling}
        numberOfLines={1}
        style={[styles.paragraph, styles.preview, style, styleOverride.preview]}
      >
        {lineOutput(nodes, state, '> ')}
      </InlineText>
    )
  const blocks = reactOutput(nodes, {...state, isBig: !smallStandaloneEmoji && isAllEmoji(nodes)})
  return blocks.length === 1 ? blocks : <Box>{blocks}</Box>
}

/** Draws a text in the client's own markdown, with all that the service has found in it. */
export const Markdown = memo((props: Props) => (
  <Guard text={props.children}>
    <Parsed {...props} />
  </Guard>
))
