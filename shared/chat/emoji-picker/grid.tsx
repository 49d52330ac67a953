import {type ReactElement, useRef, useState} from 'react'
import {EvenList, type EvenListRef, Text} from '@/common-adapters'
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
  const list = useRef<EvenListRef>(null)
  const [active, setActive] = useState(sections[0]?.icon)
  const follow = useDebounce((index: number) => setActive(sections[index]?.icon), 200)
  const jumpTo = (icon: EmojiSection['icon']) => {
    setActive(icon)
    list.current?.scrollToSection(sections.findIndex(section => section.icon === icon))
  }
  return (
    <>
      <Bookmarks active={active} sections={sections} onSelect={jumpTo} />
      <EvenList
        ref={list}
        contentContainerStyle={{paddingLeft: margin}}
        footer={notFound}
        initialRows={14}
        renderItem={({item}) => <EmojiRow {...choosing} emojis={item} />}
        rowHeight={cellSize}
        sections={sections.map(({emojis, key, title}) => ({
          items: chunk(emojis, emojisPerLine),
          key,
          title: <SectionTitle title={title} />,
        }))}
        titleHeight={headerHeight}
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
