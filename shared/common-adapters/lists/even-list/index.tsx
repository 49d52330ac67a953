import {type ReactElement, type ReactNode, type Ref, useImperativeHandle, useRef} from 'react'
import {ScrollView, type ScrollViewProps} from 'react-native'
import {globalStyles} from '@/styles'
import {Box} from '../../layout/box'
import {Measured} from '../../layout/measured'
import {scrollPause} from '../scroll-pause'
import {useRowsInView} from '../use-rows-in-view'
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
  // All places count from the end of the header.
  const starts = [0]
  for (const {items, title} of sections)
    starts.push((starts.at(-1) ?? 0) + (title ? titleHeight : 0) + items.length * rowHeight)
  const length = starts.at(-1) ?? 0
  const {from, headerHeight, onHeaderHeight, onScroll, onViewHeight, to} = useRowsInView({
    firstRoom: initialRows * rowHeight,
    length,
    onScroll: ({nativeEvent: {contentOffset}}) => {
      // A scroll may end a part of a point before where it was sent.
      const below = contentOffset.y + 1 - headerHeight
      const section = sections.findLastIndex((_, index) => (starts[index] ?? 0) <= below)
      if (section < 0 || section === topSection.current) return
      topSection.current = section
      onSectionChange?.(section)
    },
    rowCount: length / rowHeight,
    step: rowHeight,
  })
  useImperativeHandle(ref, () => ({
    scrollToSection: index =>
      scroller.current?.scrollTo({animated: false, y: headerHeight + (starts[index] ?? 0)}),
  }))

  const children = [
    <Measured key="header" onHeight={onHeaderHeight}>
      {header}
    </Measured>,
  ]
  const stickyHeaderIndices: Array<number> = []
  for (const [index, {items, key, title}] of sections.entries()) {
    if (title) {
      stickyHeaderIndices.push(children.length)
      children.push(<Box key={`title ${key}`}>{title}</Box>)
    }
    const start = (starts[index] ?? 0) + (title ? titleHeight : 0)
    children.push(<Rows key={`rows ${key}`} {...rows} from={from - start} items={items} to={to - start} />)
  }
  children.push(<Box key="footer">{footer}</Box>)
  return (
    <Measured style={[globalStyles.flexOne, style]} onHeight={onViewHeight}>
      <ScrollView
        ref={scroller}
        contentContainerStyle={contentContainerStyle}
        keyboardShouldPersistTaps="handled"
        overScrollMode="never"
        scrollEventThrottle={scrollPause}
        stickyHeaderIndices={stickyHeaderIndices}
        onScroll={onScroll}
      >
        {children}
      </ScrollView>
    </Measured>
  )
}
