import {type ReactElement, type ReactNode, useRef, useState} from 'react'
import type {ScrollView as Scroller} from 'react-native'
import {Box, Box2, CancelLink, ScrollView, SearchFilter} from '@/common-adapters'
import {covered} from '@/platform/covered-pages'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDebounce} from '@/util/debounce'
import {type Choosing, choiceOf, EmojiRow} from './emoji-row'
import {SectionTitle} from './grid'
import {type EmojiSection, searchEmoji} from './sections'

interface Props extends Choosing {
  /** What is there while nothing is searched for. */
  children: ReactNode
  custom: ReadonlyArray<EmojiSection>
  /** Everybody sees it at once, so that Enter chooses only what is named in full. */
  isReaction: boolean
  /** The room that the results leave at each side. */
  margin: number
  /** Ends the results. */
  notFound: ReactElement
  onCancel: () => void
}

/** The search box, and below it all emoji or those that are found. A typed letter redraws nothing else. */
export const EmojiSearch = ({
  children,
  custom,
  isReaction,
  margin,
  notFound,
  onCancel,
  ...choosing
}: Props) => {
  const styles = useStyles()
  const [filter, setFilter] = useState('')
  const results = useRef<Scroller>(null)
  // Each letter can bring fifty others, which on a phone would hold up the next one.
  const search = useDebounce((text: string) => {
    // The best are at the top. Once hidden, they can't be scrolled.
    results.current?.scrollTo({animated: false, y: 0})
    setFilter(text)
  }, 200)
  const isSearching = filter.trim() !== ''
  const typed = useRef('')
  const chooseTyped = () => {
    const name = typed.current.trim().toLowerCase()
    const found = name
      ? searchEmoji(name, custom).find(
          ({short_names}) => !isReaction || short_names.some(known => known.toLowerCase() === name)
        )
      : undefined
    if (found) choiceOf(found, choosing).choose()
  }
  return (
    <>
      <Box2 direction="horizontal" style={styles.top}>
        <CancelLink onClick={onCancel} />
        <SearchFilter
          focusOnMount
          icon="iconfont-search"
          placeholderText="Search"
          style={globalStyles.flexOne}
          onChange={text => {
            typed.current = text
            search(text)
          }}
          onEnterKeyDown={chooseTyped}
        />
      </Box2>
      <Box2 direction="vertical" style={globalStyles.flexOne}>
        {/* The results lie over the list, which so keeps its place and needn't be drawn again. */}
        <Box aria-hidden={isSearching} style={[globalStyles.flexOne, isSearching && covered]}>
          {children}
        </Box>
        <ScrollView
          ref={results}
          contentContainerStyle={{paddingLeft: margin}}
          style={[styles.results, !isSearching && styles.hidden]}
        >
          <SectionTitle title="Search results" />
          {isSearching && <EmojiRow {...choosing} emojis={searchEmoji(filter, custom)} />}
          {notFound}
        </ScrollView>
      </Box2>
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  hidden: {display: 'none'},
  results: {...globalStyles.fillAbsolute, backgroundColor: colors.white},
  top: {height: 52, paddingLeft: globalMargins.small},
}))
