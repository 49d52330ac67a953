import {useState} from 'react'
import {Box, SearchFilter} from '@/common-adapters'
import {createInboxSearch, createToggleInboxSearch} from '@/constants/actions/chat'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {isInboxEmpty} from './new-chat-button'

/** The search field above the conversations, and above what the search finds. */
export const ChatInboxHeader = () => {
  const dispatch = useDispatch()
  const styles = useStyles()
  const [query, setQuery] = useState('')
  const isSearching = useSelector(({chat2}) => !!chat2.inboxSearch)
  const isEmpty = useSelector(isInboxEmpty)
  if (!isSearching && isEmpty) return null
  const search = (text: string) => {
    setQuery(text)
    dispatch(createInboxSearch({query: new HiddenString(text)}))
  }
  return (
    <Box style={styles.bar}>
      {isSearching ? (
        <SearchFilter
          focusOnMount
          showXOverride
          icon="iconfont-search"
          placeholderText="Search your chats..."
          style={styles.field}
          value={query}
          onCancel={() => dispatch(createToggleInboxSearch({enabled: false}))}
          onChange={search}
        />
      ) : (
        <SearchFilter
          dummyInput
          icon="iconfont-search"
          placeholderText="Search your chats"
          style={styles.field}
          onFocus={() => dispatch(createToggleInboxSearch({enabled: true}))}
        />
      )}
    </Box>
  )
}

const useStyles = styleSheetCreate(() => ({
  bar: {paddingVertical: globalMargins.tiny},
  field: {marginHorizontal: globalMargins.tiny},
}))
