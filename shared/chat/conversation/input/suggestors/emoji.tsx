/*
 * Offers emoji for a name begun after a colon. The custom ones come from the store, which a fetch
 * on mounting or on a change of conversation is asked to fill, and the stock ones from a local
 * search. Both end up as the same type, so one renderer and one transformer serve them.
 */
import {useEffect} from 'react'
import {type ListRow, Text} from '@/common-adapters'
import {type EmojiData, emojiSearch} from '@/common-adapters/emoji/data'
import {emojiDataToRenderableEmoji, RPCToEmojiData, renderEmoji} from '@/common-adapters/emoji/renderable'
import {createFetchUserEmoji} from '@/constants/actions/chat'
import {waitingKeyLoadingEmoji} from '@/constants/chat'
import type {Emoji} from '@/constants/protocol/calls/chat-records'
import {compareNames} from '@/util/compare-names'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {type ListProps, SuggestionList} from './list'

/** A smiley such as ":D" asks for none, and neither does a name that is finished. */
const isBegun = (filter: string) => /\w{2}/.test(filter.slice(filter.lastIndexOf(':') + 1))

/**
 * The call to filter makes a new array, so sorting it leaves the one in the store as it was. The
 * stock search is asked for 50.
 */
const find = (filter: string, custom: ReadonlyArray<Emoji> = []) => [
  ...custom
    .filter(({alias}) => alias.toLowerCase().includes(filter))
    .sort((a, b) => compareNames(a.alias, b.alias))
    .map(emoji => RPCToEmojiData(emoji, false)),
  ...emojiSearch(filter, 50),
]

const renderItem = ({item: emoji}: ListRow<EmojiData>) => (
  <>
    {renderEmoji({emoji: emojiDataToRenderableEmoji(emoji), size: 24})}
    <Text type="BodySmallSemibold">{emoji.short_name}</Text>
  </>
)

/** The emoji of the user's teams, then the stock ones. */
export const EmojiList = (props: ListProps) => {
  // The marker may be ":" or "+:" and is put back before the chosen name, so "+:sm" can become
  // "+:smile:".
  const {conversationIDKey, filter, marker} = props
  const dispatch = useDispatch()
  const custom = useSelector(state => state.chat2.userEmojisForAutocomplete)
  const loading = useAnyWaiting(waitingKeyLoadingEmoji)
  useEffect(() => {
    dispatch(createFetchUserEmoji({conversationIDKey}))
  }, [conversationIDKey, dispatch])
  // "s" is too short to search and "sm" is enough, but "smile:" has nothing after its last colon
  // and gets neither items nor spinner.
  return (
    <SuggestionList
      {...props}
      items={isBegun(filter) ? find(filter, custom) : []}
      loading={loading && isBegun(filter)}
      renderItem={renderItem}
      transformer={({short_name}) => `${marker}${short_name}:`}
    />
  )
}
