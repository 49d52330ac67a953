import {readFileSync} from 'node:fs'
import {type Font, parse} from 'opentype.js'
import {StyleSheet, type TextStyle} from 'react-native'
import type {ReactTestRendererJSON, ReactTestRendererNode} from 'react-test-renderer'

const fonts = new Map<string, Font>()
const fontOf = (family: string) => {
  const font =
    fonts.get(family) ??
    parse(new Uint8Array(readFileSync(`${__dirname}/../../../fonts/${family}.ttf`)).buffer)
  fonts.set(family, font)
  return font
}

const widths = new Map<string, number>()
const widthOf = (
  text: string,
  {fontFamily = 'zarnith-medium', fontSize = 14, letterSpacing = 0}: TextStyle
) => {
  const key = `${fontFamily} ${text}`
  const width = widths.get(key) ?? fontOf(fontFamily).getAdvanceWidth(text, 1)
  widths.set(key, width)
  return width * fontSize + text.length * letterSpacing
}

/** Each with the blank behind it, where a line may end. */
const wordsOf = (node: ReactTestRendererNode, outer: TextStyle = {}): ReadonlyArray<[string, TextStyle]> => {
  if (typeof node === 'string') return (node.match(/\S*(\s|$)/g) ?? []).map(word => [word, outer])
  const style = {...outer, ...StyleSheet.flatten<TextStyle>(node.props['style'])}
  return node.children?.flatMap(child => wordsOf(child, style)) ?? []
}

/** How much of the room a text takes, in the client's own fonts. */
export const measureText = (text: ReactTestRendererJSON, room = Number.POSITIVE_INFINITY) => {
  const {fontSize = 14, lineHeight = 1.2 * fontSize}: TextStyle = {
    ...StyleSheet.flatten<TextStyle>(text.props['style']),
  }
  const most = text.props['numberOfLines'] || Number.POSITIVE_INFINITY
  // A single line is cut off, not broken.
  const longest = most === 1 ? Number.POSITIVE_INFINITY : room
  let end = 0
  let lines = 1
  let widest = 0
  const breakLine = () => {
    end = 0
    lines++
  }
  for (const [word, style] of wordsOf(text)) {
    const width = widthOf(word.trimEnd(), style)
    if (end > 0 && end + width > longest) breakLine()
    // What is longer than a line goes on in the next.
    lines += Math.max(0, Math.ceil(width / longest) - 1)
    widest = Math.max(widest, end + width)
    end += widthOf(word, style)
    if (word.endsWith('\n')) breakLine()
  }
  return {height: Math.min(lines, most) * lineHeight, width: Math.min(widest, room)}
}
