import {type ReactNode, type Ref, useRef, useState} from 'react'
import {
  type SectionListProps as PlatformProps,
  SectionList as PlatformSectionList,
  type SectionListData,
} from 'react-native'
import {Box} from './box'
import {renderListScroller} from './list-scroller'
import {useDrawsAhead} from './use-draws-ahead'

interface SectionListProps<Item, Section>
  extends Omit<
    PlatformProps<Item, Section>,
    'getItemLayout' | 'ListHeaderComponent' | 'onViewableItemsChanged'
  > {
  /**
   * With the height of each row, and of each section header if there are any, the list knows where everything
   * is without drawing it: only then can `scrollToLocation` reach what was never shown.
   */
  getItemHeight?: (item: Item) => number
  getSectionHeaderHeight?: (sectionIndex: number) => number
  ListHeaderComponent?: ReactNode
  /** Called when scrolling has brought another section to the top. */
  onSectionChange?: (section: SectionListData<Item, Section>) => void
  /** `scrollToLocation` counts a section's header as its row 0. */
  ref?: Ref<PlatformSectionList<Item, Section>>
}

/** Rows in sections, each with the `renderItem` of its section or of the list. Headers stay at the top. */
export const SectionList = <Item, Section>({
  getItemHeight,
  getSectionHeaderHeight,
  ListHeaderComponent,
  onSectionChange,
  sections,
  ...props
}: SectionListProps<Item, Section>) => {
  const [start, setStart] = useState(0)
  const topSection = useRef(keyOf(sections[0]))
  const rowCount = sections.reduce((count, {data}) => count + data.length, 0)
  const {drawsAhead, onScroll} = useDrawsAhead(rowCount, props.onScroll)
  const offsets = getItemHeight && offsetsOf(sections, getItemHeight, getSectionHeaderHeight)
  return (
    <PlatformSectionList<Item, Section>
      stickySectionHeadersEnabled
      keyboardShouldPersistTaps="handled"
      overScrollMode="never"
      renderScrollComponent={renderListScroller}
      {...props}
      getItemLayout={
        offsets &&
        ((_sections, index) => {
          const offset = offsets[index] ?? 0
          return {index, length: (offsets[index + 1] ?? offset) - offset, offset: start + offset}
        })
      }
      ListHeaderComponent={
        <Box onLayout={({nativeEvent}) => setStart(nativeEvent.layout.height)}>{ListHeaderComponent}</Box>
      }
      sections={sections}
      windowSize={drawsAhead ? props.windowSize : 1}
      onScroll={onScroll}
      onViewableItemsChanged={({viewableItems}) => {
        const section: SectionListData<Item, Section> | undefined = viewableItems[0]?.section
        if (!section || keyOf(section) === topSection.current) return
        topSection.current = keyOf(section)
        onSectionChange?.(section)
      }}
    />
  )
}

const keyOf = <Section extends {key?: string}>(section?: Section) => section?.key ?? section

/** Where each slot of the list begins, and where the last one ends. A section has one more before and after its rows. */
const offsetsOf = <Item, Section>(
  sections: ReadonlyArray<SectionListData<Item, Section>>,
  getItemHeight: (item: Item) => number,
  getSectionHeaderHeight?: (sectionIndex: number) => number
) => {
  const offsets = [0]
  const add = (height: number) => offsets.push((offsets.at(-1) ?? 0) + height)
  sections.forEach(({data}, index) => {
    add(getSectionHeaderHeight?.(index) ?? 0)
    for (const item of data) add(getItemHeight(item))
    add(0)
  })
  return offsets
}
