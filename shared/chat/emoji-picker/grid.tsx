import {type ReactElement, useRef, useState} from 'react'
import type {SectionList as PlatformList} from 'react-native'
import {SectionList, Text} from '@/common-adapters'
import type {EmojiData} from '@/common-adapters/emoji/data'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDebounce} from '@/util/debounce'
import {chunk} from '@/util/lists'
import {Bookmarks} from './bookmarks'
import {type Choosing, cellSize, EmojiRow} from './emoji-row'
import type {EmojiSection} from './sections'

interface GridProps extends Choosing {
  emojisPerLine: number
  /** Ends the list. */
  notFound: ReactElement
  /** The room that the rows leave at each side. */
  margin: number
  sections: ReadonlyArray<EmojiSection>
}

const headerHeight = 32

/** All emoji, below the bookmarks of their sections. */
export const EmojiGrid = ({emojisPerLine, margin, notFound, sections, ...choosing}: GridProps) => {
  const list = useRef<PlatformList<ReadonlyArray<EmojiData>, EmojiSection>>(null)
  const [active, setActive] = useState(sections[0]?.icon)
  const follow = useDebounce(({icon}: EmojiSection) => setActive(icon), 200)
  const jumpTo = (icon: EmojiSection['icon']) => {
    setActive(icon)
    list.current?.scrollToLocation({
      animated: false,
      itemIndex: 0,
      sectionIndex: sections.findIndex(section => section.icon === icon),
    })
  }
  return (
    <>
      <Bookmarks active={active} sections={sections} onSelect={jumpTo} />
      <SectionList<ReadonlyArray<EmojiData>, EmojiSection>
        ref={list}
        contentContainerStyle={{paddingLeft: margin}}
        getItemHeight={() => cellSize}
        getSectionHeaderHeight={() => headerHeight}
        initialNumToRender={14}
        keyExtractor={(_row, index) => `${index}`}
        ListFooterComponent={notFound}
        renderItem={({item}) => <EmojiRow {...choosing} emojis={item} />}
        renderSectionHeader={({section}) => <SectionTitle title={section.title} />}
        sections={sections.map(section => ({...section, data: chunk(section.emojis, emojisPerLine)}))}
        windowSize={2}
        onSectionChange={follow}
      />
    </>
  )
}

export const SectionTitle = ({title}: {title: string}) => (
  <Text heading lineClamp={1} style={useStyles().title} type="BodySmallSemibold">
    {title}
  </Text>
)

const useStyles = styleSheetCreate(colors => ({
  title: {
    backgroundColor: colors.white,
    height: headerHeight,
    lineHeight: headerHeight,
    paddingLeft: globalMargins.xtiny,
  },
}))
