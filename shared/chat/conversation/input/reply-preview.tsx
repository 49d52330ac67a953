import {Avatar, Box2, Icon, Text} from '@/common-adapters'
import {createToggleReplyToMessage} from '@/constants/actions/chat'
import {type ConversationIDKey, getMessage, getReplyToOrdinal, isGone} from '@/constants/chat'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {QuotedGone, QuotedPicture, quotedText} from '../messages/quoted'

/** The message that the next one answers. */
export const ReplyPreview = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const message = useSelector(state =>
    getMessage(state, conversationIDKey, getReplyToOrdinal(state, conversationIDKey) ?? 0)
  )
  const author = message && 'author' in message ? message.author : ''
  return (
    <Box2 direction="vertical" style={styles.panel}>
      <Box2 direction="horizontal" style={styles.title}>
        <Text type="BodySmallSemibold">Replying to:</Text>
      </Box2>
      <Box2 alignItems="flex-start" direction="horizontal" gap="tiny" style={styles.message}>
        <Box2 direction="vertical" gap="xtiny" style={styles.words}>
          <Box2 direction="horizontal" gap="tiny">
            {!!author && <Avatar size={32} username={author} />}
            <Text lineClamp={1} style={styles.author} type="BodyBold">
              {author}
            </Text>
          </Box2>
          {isGone(message) ? (
            <QuotedGone />
          ) : (
            <Box2 direction="horizontal" gap="tiny">
              <QuotedPicture message={message} />
              <Text lineClamp={1} style={styles.words} type="BodySmall">
                {quotedText(message)}
              </Text>
            </Box2>
          )}
        </Box2>
        <Icon
          hint="Don't reply"
          padding="tiny"
          sizeType="Small"
          style={styles.close}
          type="iconfont-remove"
          onClick={() => dispatch(createToggleReplyToMessage({conversationIDKey}))}
        />
      </Box2>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  author: {flexShrink: 1},
  close: {marginRight: -globalMargins.tiny},
  message: {paddingHorizontal: globalMargins.tiny, paddingVertical: globalMargins.tiny},
  panel: {borderColor: colors.black_10, borderTopWidth: 1},
  title: {
    backgroundColor: colors.blueGrey,
    paddingHorizontal: globalMargins.tiny,
    paddingVertical: globalMargins.xtiny,
  },
  words: {flex: 1},
}))
