import type {ReactElement} from 'react'
import {SectionList} from '@/common-adapters'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'

interface Frame {
  /** Stands above the tab bar, and scrolls away. */
  commonSections?: ReactElement
  renderTabs?: () => ReactElement
}

export type TabProps = Frame & OfConversation

interface Props extends Frame {
  /** Told apart by their keys. */
  rows: ReadonlyArray<ReactElement>
}

/** The whole page of one tab. The tab bar is its only section header, so that nothing pushes it off the top. */
export const TabList = ({commonSections, renderTabs, rows}: Props) => (
  <SectionList
    initialNumToRender={8}
    keyExtractor={row => `${row.key}`}
    ListHeaderComponent={commonSections}
    renderItem={({item}) => item}
    renderSectionHeader={renderTabs}
    sections={[{data: rows, key: 'tab'}]}
    windowSize={3}
  />
)
