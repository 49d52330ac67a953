import {type StyleProp, StyleSheet, type TextStyle} from 'react-native'
import type {ReactTestRendererJSON} from 'react-test-renderer'
import {Errata, loadYoga, MeasureMode, type Node} from 'yoga-layout/load'
import {measureText} from './text-size'
import {setStyle} from './yoga-style'

/** A small one, on which most goes wrong. */
export const phone = {fontScale: 1, height: 640, scale: 3, width: 360}

type Shown = ReactTestRendererJSON

interface Part {
  node: Node
  parts: ReadonlyArray<Part>
  shown: Shown
}

export interface Box {
  height: number
  left: number
  parent?: Box
  /** How far the user gets by scrolling. */
  reach: {height: number; width: number}
  shown: Shown
  top: number
  width: number
}

const flatten = (style: StyleProp<TextStyle>) => StyleSheet.flatten<TextStyle>(style) ?? {}

const directionOf = ({props}: Shown) => ({flexDirection: props['horizontal'] ? 'row' : 'column'}) as const

/** With what the phone's own views bring along and Jest's stand-ins lack. */
const styleOf = (shown: Shown, parent?: Shown): TextStyle => {
  const style = flatten(shown.props['style'])
  if (shown.type === 'ActivityIndicator') return {height: 20, width: 20, ...style}
  if (shown.type === 'KeyboardProvider') return {flex: 1}
  if (shown.type === 'RCTScrollView')
    return {...directionOf(shown), flexGrow: 1, flexShrink: 1, overflow: 'scroll', ...style}
  if (parent?.type === 'RCTScrollView')
    return {...directionOf(parent), ...flatten(parent.props['contentContainerStyle'])}
  return style
}

const roomless = new Set(['RCTRefreshControl', 'RNSScreenStackHeaderConfig'])

/** Without the other tabs, and the pages that the last one covers. */
const partsOf = ({children, type}: Shown) => {
  const parts = (children ?? []).flatMap(child => (typeof child === 'string' ? [] : child))
  return (type === 'RNSScreenStack' ? parts.slice(-1) : parts).filter(
    ({props, type}) =>
      !roomless.has(type) && props['activityState'] !== 0 && flatten(props['style']).display !== 'none'
  )
}

const endless = Number.POSITIVE_INFINITY

const boxesOf = ({node, parts, shown}: Part, parent?: Box): ReadonlyArray<Box> => {
  const {height, left, top, width} = node.getComputedLayout()
  const reach = parent?.reach ?? {height, width}
  const scrolled = shown.props['horizontal'] ? {...reach, width: endless} : {...reach, height: endless}
  const box = {
    height,
    left: left + (parent?.left ?? 0),
    parent,
    reach: shown.type === 'RCTScrollView' ? scrolled : reach,
    shown,
    top: top + (parent?.top ?? 0),
    width,
  }
  return [box, ...parts.flatMap(part => boxesOf(part, box))]
}

/** Puts all that is on view where a phone would, by the engine that does it there. */
export const loadLayout = async () => {
  const yoga = await loadYoga()
  const config = yoga.Config.create()
  config.setErrata(Errata.All)
  config.setPointScaleFactor(phone.scale)

  const build = (shown: Shown, parent?: Shown): Part => {
    const node = yoga.Node.create(config)
    setStyle(node, styleOf(shown, parent))
    if (shown.type === 'Text') {
      node.setMeasureFunc((width, mode) =>
        measureText(shown, mode === MeasureMode.Undefined ? endless : width)
      )
      return {node, parts: [], shown}
    }
    const parts = partsOf(shown).map(part => build(part, shown))
    for (const [index, part] of parts.entries()) node.insertChild(part.node, index)
    return {node, parts, shown}
  }

  return (root: Shown) => {
    const part = build(root)
    part.node.calculateLayout(phone.width, phone.height)
    const boxes = boxesOf(part)
    part.node.freeRecursive()
    return boxes
  }
}
