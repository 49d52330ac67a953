import {SectionList as PlatformSectionList, type SectionListProps} from 'react-native'
import {useDrawsAhead} from './use-draws-ahead'

/** Rows of any height in sections, each with the `renderItem` of its section or of the list. Headers stay at the top. */
export const SectionList = <Item, Section>(props: SectionListProps<Item, Section>) => {
  const rowCount = props.sections.reduce((count, {data}) => count + data.length, 0)
  const {drawsAhead, onScroll} = useDrawsAhead(rowCount, props.onScroll)
  return (
    <PlatformSectionList<Item, Section>
      stickySectionHeadersEnabled
      keyboardShouldPersistTaps="handled"
      overScrollMode="never"
      {...props}
      windowSize={drawsAhead ? props.windowSize : 1}
      onScroll={onScroll}
    />
  )
}
