import {useState} from 'react'
import {Box, Box2, Button, List, SearchFilter, Text, useTapPause} from '@/common-adapters'
import {type ConversationIDKey, conversationIDToKey} from '@/constants/chat/ids'
import type {ConvSearchHit} from '@/constants/protocol/calls/chat-bots'
import type {List as Found} from '@/constants/protocol/calls/chat-records'
import {globalMargins, globalStyles} from '@/styles'
import {useDebounce} from '@/util/debounce'
import {useLoad} from '@/util/use-load'
import {ConversationRow} from './inbox/row/conversation-row'
import {Avatars, TeamAvatar} from './inbox/row/small-team/avatars'

interface Props<Hit> {
  /** Without a term, it finds what is offered at first. */
  find: (term: string) => Promise<Found<Hit> | undefined>
  /** The choice has led nowhere. */
  hasFailed?: boolean
  onSelect: (conversationIDKey: ConversationIDKey, hit: Hit) => void
  placeholder?: string
}

/** The user's conversations, to search by name and to choose one from. */
export const ConversationSearch = <Hit extends ConvSearchHit>({
  find,
  hasFailed,
  onSelect,
  placeholder = 'Search chats and teams...',
}: Props<Hit>) => {
  const [term, setTerm] = useState('')
  // Under one key, the last results stay on view while the next are searched.
  const {data, error, loading, reload} = useLoad(async () => (await find(term)) ?? [])
  const search = useDebounce(reload, 200)
  // By their keys, results that come during a tap put no other conversation under the finger.
  const rows = data?.map(hit => ({hit, key: conversationIDToKey(hit.convID)})) ?? []
  const pause = useTapPause(rows.map(({key}) => key).join())
  return (
    <Box2 direction="vertical" style={globalStyles.flexOne}>
      <SearchFilter
        focusOnMount
        icon="iconfont-search"
        placeholderText={placeholder}
        style={apart}
        waiting={loading}
        onChange={text => {
          setTerm(text)
          search()
        }}
      />
      {(error || hasFailed) && (
        <Box2 alignItems="center" direction="vertical" gap="tiny" style={apart}>
          <Text center type="BodySmallError">
            Something went wrong, please try again.
          </Text>
          {error && <Button small label="Retry" mode="Secondary" onClick={() => reload()} />}
        </Box2>
      )}
      {!error && data?.length === 0 && (
        <Text center style={apart} type="BodySmall">
          No chats found.
        </Text>
      )}
      {/* Without a view of its own, each pause would take the list out of an Android window and put it back. */}
      <Box collapsable={false} style={[globalStyles.flexOne, pause]}>
        <List
          hidesKeyboard
          items={rows}
          renderItem={({item: {hit, key}}) => <Row hit={hit} onClick={() => onSelect(key, hit)} />}
        />
      </Box>
    </Box2>
  )
}

const Row = ({hit: {isTeam, name, parts}, onClick}: {hit: ConvSearchHit; onClick: () => void}) => (
  <ConversationRow
    avatar={
      isTeam ? (
        <TeamAvatar teamname={name.replace(/#.*/, '')} />
      ) : (
        <Avatars participantOne={parts?.[0]} participantTwo={parts?.[1]} />
      )
    }
    onClick={onClick}
  >
    <Text lineClamp={1} type="BodySemibold">
      {name}
    </Text>
  </ConversationRow>
)

const apart = {marginVertical: globalMargins.tiny}
