import type {DimensionValue, FlexStyle} from 'react-native'
import {
  Align,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout/load'

const aligned = {
  auto: Align.Auto,
  baseline: Align.Baseline,
  center: Align.Center,
  'flex-end': Align.FlexEnd,
  'flex-start': Align.FlexStart,
  stretch: Align.Stretch,
}

const directed = {
  column: FlexDirection.Column,
  'column-reverse': FlexDirection.ColumnReverse,
  row: FlexDirection.Row,
  'row-reverse': FlexDirection.RowReverse,
}

const justified = {
  center: Justify.Center,
  'flex-end': Justify.FlexEnd,
  'flex-start': Justify.FlexStart,
  'space-around': Justify.SpaceAround,
  'space-between': Justify.SpaceBetween,
  'space-evenly': Justify.SpaceEvenly,
}

const sides = [
  [Edge.All, ''],
  [Edge.Horizontal, 'Horizontal'],
  [Edge.Vertical, 'Vertical'],
  [Edge.Bottom, 'Bottom'],
  [Edge.Left, 'Left'],
  [Edge.Right, 'Right'],
  [Edge.Top, 'Top'],
] as const

const size = (value?: DimensionValue) => (typeof value === 'object' ? undefined : value)

const length = (value?: DimensionValue) => {
  const known = size(value)
  return known === 'auto' ? undefined : known
}

/** Gives a node of the layout engine what a style says about layout, as far as the client uses it. */
export const setStyle = (node: Node, style: FlexStyle) => {
  if (style.alignItems) node.setAlignItems(aligned[style.alignItems])
  if (style.alignSelf) node.setAlignSelf(aligned[style.alignSelf])
  if (style.flexDirection) node.setFlexDirection(directed[style.flexDirection])
  if (style.flexWrap === 'wrap') node.setFlexWrap(Wrap.Wrap)
  if (style.justifyContent) node.setJustifyContent(justified[style.justifyContent])
  if (style.overflow === 'scroll') node.setOverflow(Overflow.Scroll)
  if (style.position === 'absolute') node.setPositionType(PositionType.Absolute)
  node.setFlex(style.flex)
  node.setFlexGrow(style.flexGrow)
  node.setFlexShrink(style.flexShrink)
  if (typeof style.flexBasis === 'number') node.setFlexBasis(style.flexBasis)
  if (typeof style.gap === 'number') node.setGap(Gutter.All, style.gap)
  node.setHeight(size(style.height))
  node.setMaxHeight(length(style.maxHeight))
  node.setMaxWidth(length(style.maxWidth))
  node.setMinHeight(length(style.minHeight))
  node.setMinWidth(length(style.minWidth))
  node.setWidth(size(style.width))
  node.setPosition(Edge.Bottom, length(style.bottom))
  node.setPosition(Edge.Left, length(style.left ?? style.start))
  node.setPosition(Edge.Right, length(style.right ?? style.end))
  node.setPosition(Edge.Top, length(style.top))
  for (const [edge, side] of sides) {
    node.setMargin(edge, size(style[`margin${side}`]))
    node.setPadding(edge, length(style[`padding${side}`]))
    if (side !== 'Horizontal' && side !== 'Vertical') node.setBorder(edge, style[`border${side}Width`])
  }
}
