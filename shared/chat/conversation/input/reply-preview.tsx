import {Avatar, Box, Box2, FastImage, Icon, Text} from '@/common-adapters'
import {createToggleReplyToMessage} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getMessage,
  getReplyToOrdinal,
  type Message,
  type MessageAttachment,
  zoomImage,
} from '@/constants/chat'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'

const pictureSize = 80

const textOf = (message: Message | null) => {
  if (message?.type === 'text') return message.text.stringValue()
  if (message?.type !== 'attachment') return ''
  return message.title || (message.attachmentType === 'image' ? '' : message.fileName)
}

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
          <Box2 direction="horizontal" gap="tiny">
            {message?.type === 'attachment' && <Picture attachment={message} />}
            <Text lineClamp={1} style={styles.words} type="BodySmall">
              {textOf(message)}
            </Text>
          </Box2>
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

const Picture = ({attachment}: {attachment: MessageAttachment}) => {
  const styles = useStyles()
  const {attachmentType, previewHeight, previewURL, previewWidth} = attachment
  if (attachmentType !== 'image' || !previewURL) return null
  const zoom = previewHeight && previewWidth && zoomImage(previewWidth, previewHeight, pictureSize)
  return (
    <Box style={styles.picture}>
      <FastImage
        resizeMode="cover"
        source={{uri: previewURL}}
        style={zoom ? [zoom.dims, zoom.margins] : styles.picture}
      />
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  author: {flexShrink: 1},
  close: {marginRight: -globalMargins.tiny},
  message: {paddingHorizontal: globalMargins.tiny, paddingVertical: globalMargins.tiny},
  panel: {borderColor: colors.black_10, borderTopWidth: 1},
  picture: {borderRadius, height: pictureSize, overflow: 'hidden', width: pictureSize},
  title: {
    backgroundColor: colors.blueGrey,
    paddingHorizontal: globalMargins.tiny,
    paddingVertical: globalMargins.xtiny,
  },
  words: {flex: 1},
}))
