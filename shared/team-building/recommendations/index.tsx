import type {FlashListRef} from '@shopify/flash-list'
import {useRef, useState} from 'react'
import {Keyboard} from 'react-native'
import {Box, type ListRow, RecyclingList, SectionDivider, Text} from '@/common-adapters'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {ContactsImportButton} from '../contacts/import-button'
import {type RowContext, UserResult} from '../results/user-result'
import {AlphabetIndex} from './alphabet-index'
import {type Entry, isPerson, letterOf} from './entries'

/** A cell is used again only for a row that is built alike. */
const getItemType = (entry: Entry) => {
  if (typeof entry === 'string') return entry
  if (!isPerson(entry)) return 'letter'
  return entry.serviceMap.zarnith ? 'user' : 'contact'
}

/** Whom the user may be looking for, before anything is typed. */
export const RecsAndRecos = ({entries, row}: {entries: ReadonlyArray<Entry>; row: RowContext}) => {
  const list = useRef<FlashListRef<Entry>>(null)
  const letters = entries.map(letterOf)
  const picks = useSelector(state => state[row.namespace].teamBuilding.teamSoFar)
  const last = useRef({height: 0, offset: 0, picks})
  const [paddingTop, setPaddingTop] = useState(0)
  // The first pick puts a strip above the list, and takes an offer away. No row may move under the finger by that.
  const stayInPlace = () => {
    const {height = 0} = list.current?.getWindowSize() ?? {}
    const {height: before, offset: scrolled} = last.current
    const wanted = scrolled + (last.current.picks === picks ? 0 : before - height)
    const offset = Math.max(0, wanted)
    if (offset > wanted) setPaddingTop(paddingTop + offset - wanted)
    if (offset !== scrolled) list.current?.scrollToOffset({animated: false, offset})
    last.current = {height, offset, picks}
  }
  const renderItem = ({item}: ListRow<Entry>) => {
    if (item === 'importContacts') return <ContactsImportButton />
    if (item === 'searchHint') return <SearchHintText />
    return isPerson(item) ? <UserResult {...row} user={item} /> : <SectionDivider label={item.letter} />
  }
  return (
    <Box style={globalStyles.flexOne}>
      <RecyclingList
        ref={list}
        contentContainerStyle={{minHeight: '133%', paddingTop}}
        data={entries}
        getItemType={getItemType}
        renderItem={renderItem}
        onCommitLayoutEffect={stayInPlace}
        onScroll={({nativeEvent}) => {
          last.current.offset = nativeEvent.contentOffset.y
        }}
        onScrollBeginDrag={Keyboard.dismiss}
      />
      <AlphabetIndex
        labels={letters.filter(Boolean)}
        onScroll={letter => list.current?.scrollToIndex({animated: false, index: letters.indexOf(letter)})}
      />
    </Box>
  )
}

const SearchHintText = () => (
  <Text center style={useStyles().hint} type="BodySmall">
    Search anyone on Zarnith by typing a username or a full name.
  </Text>
)

const useStyles = styleSheetCreate(() => ({hint: {margin: globalMargins.large}}))
