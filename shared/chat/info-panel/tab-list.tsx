import type {ReactElement, ReactNode} from 'react'
import {SectionList} from '@/common-adapters'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'

interface Frame {
  /** Stands above the tab bar, and scrolls away. */
  commonSections?: ReactNode
  renderTabs?: () => ReactElement
}

export type TabProps = Frame & OfConversation

interface Props extends Frame {
  /** Where all rows are equally high, none has to be measured. */
  rowHeight?: number
  /** Told apart by their keys. */
  rows: ReadonlyArray<ReactElement>
}

const tabsHeight = 48

/** The whole page of one tab. The tab bar is its only section header, so that nothing pushes it off the top. */
export const TabList = ({commonSections, renderTabs, rowHeight, rows}: Props) => (
  <SectionList
    getItemHeight={rowHeight ? () => rowHeight : undefined}
    getSectionHeaderHeight={() => (renderTabs ? tabsHeight : 0)}
    initialNumToRender={8}
    keyExtractor={row => `${row.key}`}
    ListHeaderComponent={commonSections}
    renderItem={({item}) => item}
    renderSectionHeader={renderTabs}
    sections={[{data: rows, key: 'tab'}]}
    windowSize={3}
  />
)
