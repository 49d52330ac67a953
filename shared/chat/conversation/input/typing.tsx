import {Fragment} from 'react'
import {Animation, Box, Text} from '@/common-adapters'
import {type ConversationIDKey, getTyping} from '@/constants/chat'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'

/** The thread leaves as much room at its end. */
export const mobileTypingContainerHeight = 18

/** What stands before each name, by how many there are. */
const joiners = [[], [''], ['', ' and '], ['', ', ', ', and ']]

/** Who else is writing, at the end of the thread unless help for a command stands below it. */
export const Typing = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const styles = useStyles()
  const names = [...useSelector(state => getTyping(state, conversationIDKey))]
  const isCovered = useSelector(
    ({chat2}) =>
      chat2.commandMarkdownMap.has(conversationIDKey) || chat2.giphyWindowMap.get(conversationIDKey)
  )
  if (names.length === 0 || isCovered) return null
  return (
    <Box style={styles.notice}>
      <Animation animationType="typing" style={styles.dots} />
      <Text lineClamp={1} style={styles.text} type="BodyTiny">
        {joiners[names.length]?.map((joiner, index) => (
          <Fragment key={joiner}>
            {joiner}
            <Text type="BodyTinySemibold">{names[index]}</Text>
          </Fragment>
        )) ?? 'multiple people'}
        {names.length === 1 ? ' is typing' : ' are typing'}
      </Text>
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  dots: {height: 16, width: 16},
  notice: {
    alignItems: 'center',
    backgroundColor: colors.white,
    bottom: 0,
    flexDirection: 'row',
    gap: globalMargins.xtiny,
    height: mobileTypingContainerHeight,
    left: globalMargins.xtiny,
    maxWidth: '90%',
    paddingHorizontal: globalMargins.xtiny,
    position: 'absolute',
  },
  text: {flexShrink: 1},
}))
