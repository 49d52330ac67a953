import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {Box, useTapPause} from '@/common-adapters'
import {getMessage, type Ordinal} from '@/constants/chat'
import {globalMargins} from '@/styles'
import {useSelector} from '@/util/container'
import {useMessageIds} from '../contexts'
import {NewReactionButton, ReactButton} from './button'
import {getOrderedReactions} from './order'
import {ReactionTooltip} from './sheet'
import {useReacting} from './use-reacting'

/** The reactions under a message. */
export const ReactionsRow = () => {
  const ids = useMessageIds()
  const {pick, toggle} = useReacting(ids)
  const you = useSelector(({config}) => config.username)
  const reactions = getOrderedReactions(
    useSelector(state => {
      const message = getMessage(state, ids.conversationIDKey, ids.ordinal)
      return message && 'reactions' in message ? message.reactions : undefined
    })
  )
  const pause = useTapPause(reactions.map(({emoji}) => emoji).join())
  // Not a flag: the list hands this row to other messages.
  const [sheetOf, setSheetOf] = useState<Ordinal>()
  return (
    // It also pauses when the list hands it on. Without a view of its own, a phone would then make one, and move into it
    // all that is here.
    <Box collapsable={false} style={[styles.row, pause]}>
      {reactions.map(reaction => (
        <ReactButton
          key={reaction.emoji}
          reaction={reaction}
          you={you}
          onClick={() => toggle(reaction.emoji)}
          onLongPress={() => setSheetOf(ids.ordinal)}
        />
      ))}
      <NewReactionButton onClick={pick} />
      {sheetOf === ids.ordinal && (
        <ReactionTooltip {...ids} reactions={reactions} you={you} onHidden={() => setSheetOf(undefined)} />
      )}
    </Box>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: globalMargins.xtiny,
    paddingRight: 66,
    paddingVertical: globalMargins.xtiny,
  },
})
