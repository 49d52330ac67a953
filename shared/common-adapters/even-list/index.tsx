import {type ReactElement, type ReactNode, type Ref, useImperativeHandle, useRef, useState} from 'react'
import {type LayoutChangeEvent, ScrollView, type ScrollViewProps} from 'react-native'
import {Box} from '../box'
import {scrollPause} from '../scroll-pause'
import {farAhead, useDrawsAhead} from '../use-draws-ahead'
import {Rows, type RowsProps} from './rows'

export interface EvenSection<Item> {
  items: ReadonlyArray<Item>
  key: string
  /** Stays at the top while its rows go by. It is `titleHeight` high. */
  title?: ReactElement
}

export interface EvenListRef {
  scrollToSection: (index: number) => void
}

interface Props<Item> extends RowsProps<Item>, Pick<ScrollViewProps, 'contentContainerStyle' | 'style'> {
  footer?: ReactNode
  /** Of any height. It scrolls away with the rows. */
  header?: ReactNode
  /** How many rows are likely to be in view: these are drawn before the list and its header are measured. */
  initialRows: number
  /** Called when scrolling has brought another section to the top. */
  onSectionChange?: (index: number) => void
  ref?: Ref<EvenListRef>
  sections: ReadonlyArray<EvenSection<Item>>
  titleHeight?: number
}

/**
 * Rows that are all equally high. It knows where each one is without drawing or measuring it, so ten thousand open
 * as fast as ten.
 */
export const EvenList = <Item,>({
  contentContainerStyle,
  footer,
  header,
  initialRows,
  onSectionChange,
  ref,
  sections,
  style,
  titleHeight = 0,
  ...rows
}: Props<Item>) => {
  const {rowHeight} = rows
  const scroller = useRef<ScrollView>(null)
  const topSection = useRef(0)
  const [headerHeight, setHeaderHeight] = useState<number>()
  const [viewHeight, setViewHeight] = useState<number>()
  const [rowsAbove, setRowsAbove] = useState(0)
  const onHeaderLayout = ({nativeEvent: {layout}}: LayoutChangeEvent) => setHeaderHeight(layout.height)
  // The greatest so far, or the keyboard would take away the row that has called for it.
  const onLayout = ({nativeEvent: {layout}}: LayoutChangeEvent) =>
    setViewHeight(known => Math.max(known ?? 0, layout.height))

  // All places count from the end of the header.
  const starts = [0]
  for (const {items, title} of sections)
    starts.push((starts.at(-1) ?? 0) + (title ? titleHeight : 0) + items.length * rowHeight)
  const length = starts.at(-1) ?? 0
  const lead = headerHeight ?? 0

  useImperativeHandle(ref, () => ({
    scrollToSection: index => scroller.current?.scrollTo({animated: false, y: lead + (starts[index] ?? 0)}),
  }))
  const {drawsAhead, onScroll} = useDrawsAhead(length / rowHeight, ({nativeEvent: {contentOffset}}) => {
    const {y} = contentOffset
    setRowsAbove(Math.floor(y / rowHeight))
    // A scroll may end a part of a point before where it was sent.
    const section = sections.findLastIndex((_, index) => lead + (starts[index] ?? 0) <= y + 1)
    if (section < 0 || section === topSection.current) return
    topSection.current = section
    onSectionChange?.(section)
  })

  const isMeasured = headerHeight !== undefined && viewHeight !== undefined
  const room = isMeasured ? viewHeight : initialRows * rowHeight
  const ahead = drawsAhead && isMeasured ? farAhead : 0
  // A list that has become shorter may hear only later that it has moved.
  const top = Math.min(rowsAbove * rowHeight - (isMeasured ? lead : 0), Math.max(0, length - room))

  const children = [
    <Box key="header" onLayout={onHeaderLayout}>
      {header}
    </Box>,
  ]
  const stickyHeaderIndices: Array<number> = []
  for (const [index, {items, key, title}] of sections.entries()) {
    if (title) {
      stickyHeaderIndices.push(children.length)
      children.push(<Box key={`title ${key}`}>{title}</Box>)
    }
    const start = (starts[index] ?? 0) + (title ? titleHeight : 0)
    const within = (row: number) => Math.min(Math.max(row, 0), items.length)
    children.push(
      <Rows
        key={`rows ${key}`}
        {...rows}
        end={within(Math.ceil((top + room + ahead - start) / rowHeight))}
        first={within(Math.floor((top - ahead - start) / rowHeight))}
        items={items}
      />
    )
  }
  children.push(<Box key="footer">{footer}</Box>)
  return (
    <ScrollView
      ref={scroller}
      contentContainerStyle={contentContainerStyle}
      keyboardShouldPersistTaps="handled"
      overScrollMode="never"
      scrollEventThrottle={scrollPause}
      stickyHeaderIndices={stickyHeaderIndices}
      style={style}
      onLayout={onLayout}
      onScroll={onScroll}
    >
      {children}
    </ScrollView>
  )
}
