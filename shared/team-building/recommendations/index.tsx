import type {FlashListRef} from '@shopify/flash-list'
import {useRef} from 'react'
import {Keyboard} from 'react-native'
import {Box, type ListRow, RecyclingList, SectionDivider, Text} from '@/common-adapters'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {ContactsImportButton} from '../contacts/import-button'
import {type RowContext, UserResult} from '../results/user-result'
import {AlphabetIndex} from './alphabet-index'
import {type Entry, isPerson, letterOf} from './entries'
import {useSteadyRows} from './use-steady-rows'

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
  const {byRow, listeners, paddingTop} = useSteadyRows(list, picks)
  const rowContext = {...row, onAdd: byRow(row.onAdd), onRemove: byRow(row.onRemove)}
  const renderItem = ({item}: ListRow<Entry>) => {
    if (item === 'importContacts') return <ContactsImportButton />
    if (item === 'searchHint') return <SearchHintText />
    return isPerson(item) ? (
      <UserResult {...rowContext} user={item} />
    ) : (
      <SectionDivider label={item.letter} />
    )
  }
  return (
    <Box style={globalStyles.flexOne}>
      <RecyclingList
        {...listeners}
        ref={list}
        contentContainerStyle={{minHeight: '133%', paddingTop}}
        data={entries}
        getItemType={getItemType}
        renderItem={renderItem}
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
