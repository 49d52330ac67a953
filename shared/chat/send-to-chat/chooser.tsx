/*
 * Shows a search field above a list of conversations and hands the chosen one to the caller. Typed
 * text passes a debounce into `query`, a change of `query` reloads the matches, and the list draws
 * whatever the last load returned.
 */
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {Box2, ClickableBox, List, LoadFailed, SearchFilter, Text} from '@/common-adapters'
import type {ConversationIDKey} from '@/constants/chat'
import {conversationIDToKey} from '@/constants/chat/ids'
import type {NameSearchHit} from '@/constants/protocol/calls/chat-inbox'
import {localSimpleSearchInboxConvNamesRpcPromise} from '@/constants/protocol/chat1'
import {globalMargins, globalStyles} from '@/styles'
import {useDebounce} from '@/util/debounce'
import {useDepChangeEffect} from '@/util/hooks'
import {useLoad} from '@/util/use-load'
import {Avatars, TeamAvatar} from '../inbox/row/small-team/avatars'

interface Props {
  /**
   * Both arguments come from the same search hit, with its raw `convID` already turned into a key.
   */
  onSelect: (conversationIDKey: ConversationIDKey, tlfName: string) => void
}

/** The user's conversations, narrowed down by name. */
export const ConversationChooserList = ({onSelect}: Props) => {
  const [query, setQuery] = useState('')
  // Typing "bob" quickly changes `query` once, 200 ms after the last letter, instead of asking for
  // matches three times.
  const search = useDebounce(setQuery, 200)
  // One load for all queries, so that the last results stay until there are better ones.
  const {data, error, loading, reload} = useLoad(
    async () => (await localSimpleSearchInboxConvNamesRpcPromise({query})) ?? []
  )
  // The load reads `query` but isn't told when it changes; without this the list would keep the
  // results of the first query.
  useDepChangeEffect(reload, [query])
  // A null reply was turned into an empty list, so it counts as nothing found. Before the first
  // reply `data` is undefined, and the list is empty without that message.
  return (
    <Box2 direction="vertical" style={globalStyles.flexOne}>
      <SearchFilter
        focusOnMount
        icon="iconfont-search"
        placeholderText="Search chats..."
        style={styles.search}
        waiting={loading}
        onChange={search}
      />
      {error && <LoadFailed error={error} what="your chats" onRetry={reload} />}
      {data?.length === 0 && (
        <Text center style={styles.search} type="BodySmall">
          No chats found.
        </Text>
      )}
      <List
        hidesKeyboard
        indexAsKey
        items={data ?? []}
        renderItem={(_index, hit) => (
          <Row hit={hit} onClick={() => onSelect(conversationIDToKey(hit.convID), hit.tlfName)} />
        )}
      />
    </Box2>
  )
}

/**
 * A team is drawn by its `tlfName`, other conversations by their first two `parts`: of ann, bob
 * and cy, only ann and bob get a picture. `parts` may be missing, which leaves both participants
 * undefined.
 */
const Row = ({hit: {isTeam, name, parts, tlfName}, onClick}: {hit: NameSearchHit; onClick: () => void}) => (
  <ClickableBox aria-label={name} role="button" style={styles.row} onClick={onClick}>
    {isTeam ? (
      <TeamAvatar teamname={tlfName} />
    ) : (
      <Avatars participantOne={parts?.[0]} participantTwo={parts?.[1]} />
    )}
    <Text lineClamp={1} type="Body">
      {name}
    </Text>
  </ClickableBox>
)

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: globalMargins.tiny,
    height: 65,
    paddingHorizontal: globalMargins.small,
  },
  search: {marginVertical: globalMargins.tiny},
})
