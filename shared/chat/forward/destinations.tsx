import {useState} from 'react'
import {List, SearchFilter, Text} from '@/common-adapters'
import {type ConversationIDKey, conversationIDToKey} from '@/constants/chat/ids'
import {localForwardMessageConvSearchRpcPromise} from '@/constants/protocol/chat1'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDebounce} from '@/util/debounce'
import {useLoad} from '@/util/use-load'
import {ConversationRow} from '../inbox/row/conversation-row'
import {Avatars, TeamAvatar} from '../inbox/row/small-team/avatars'

interface DestinationsProps {
  /** The choice has led nowhere. */
  hasFailed: boolean
  onSelect: (conversationIDKey: ConversationIDKey) => void
}

/** The user's conversations, to search and to choose from. */
export const Destinations = ({hasFailed, onSelect}: DestinationsProps) => {
  const styles = useStyles()
  const [term, setTerm] = useState('')
  // Under one key, the last results stay on view while the next are searched.
  const {data, error, loading, reload} = useLoad(() => localForwardMessageConvSearchRpcPromise({term}))
  const search = useDebounce(reload, 200)
  return (
    <>
      <SearchFilter
        focusOnMount
        placeholderCentered
        icon="iconfont-search"
        placeholderText="Search chats and teams..."
        style={styles.box}
        waiting={loading}
        onChange={text => {
          setTerm(text)
          search()
        }}
        onEnterKeyDown={reload}
      />
      {error || hasFailed ? (
        <Text center style={styles.error} type="Body">
          Something went wrong, please try again.
        </Text>
      ) : (
        <List
          indexAsKey
          items={data ?? []}
          renderItem={(_index, {convID, isTeam, name, parts}) => (
            <ConversationRow
              avatar={
                isTeam ? (
                  <TeamAvatar teamname={name.replace(/#.*/, '')} />
                ) : (
                  <Avatars participantOne={parts?.[0]} participantTwo={parts?.[1]} />
                )
              }
              onClick={() => onSelect(conversationIDToKey(convID))}
            >
              <Text lineClamp={1} type="Body">
                {name}
              </Text>
            </ConversationRow>
          )}
        />
      )}
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  box: {marginHorizontal: globalMargins.tiny, marginVertical: globalMargins.tiny},
  error: {color: colors.redDark, padding: globalMargins.small},
}))
