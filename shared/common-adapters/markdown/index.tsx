import {Component, memo, type ReactNode} from 'react'
import type {StyleProp, TextStyle} from 'react-native'
import logger from '@/engine/logger'
import {Box} from '../box'
import {InlineText} from '../inline-text'
import {Text} from '../text'
import {lineOutput, type OutputState, reactOutput} from './output'
import {isAllEmoji, longTextParser, simpleMarkdownParser} from './parser'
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

const longest = 10_000

const parse = (text: string) =>
  text.length > longest ? longTextParser(text) : simpleMarkdownParser(`${text.trim()}\n`)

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

interface GuardProps {
  children: ReactNode
  text?: string
}

interface GuardState {
  hasError: boolean
  text?: string
}

/** Shows a text as it stands when it can't be drawn, and tries again with the next one. */
class Guard extends Component<GuardProps, GuardState> {
  static getDerivedStateFromError = () => ({hasError: true})

  static getDerivedStateFromProps = ({text}: GuardProps, state: GuardState) =>
    text === state.text ? null : {hasError: false, text}

  override state: GuardState = {hasError: false}

  override componentDidCatch(error: Error) {
    // The error may quote the text, which is nobody else's business.
    logger.error('Error rendering markdown')
    logger.debug('Error rendering markdown', error)
  }

  override render() {
    return this.state.hasError ? <Text type="Body">{this.props.text}</Text> : this.props.children
  }
}

/** Draws a text in the client's own markdown, with all that the service has found in it. */
export const Markdown = memo((props: Props) => (
  <Guard text={props.children}>
    <Parsed {...props} />
  </Guard>
))
