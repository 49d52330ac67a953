import {Box, FastImage, Markdown, Text} from '@/common-adapters'
import {getStyle} from '@/common-adapters/text/text-types'
import {type Message, zoomImage} from '@/constants/chat'
import {borderRadius, styleSheetCreate} from '@/styles'

/** Stands for a message that was deleted or has exploded since it was answered. */
export const QuotedGone = () => <Text type="BodyTiny">The original message was deleted.</Text>

export const wordsOf = (message: Message | null) => {
  if (message?.type === 'text') return message.text.stringValue() || message.errorReason
  if (message?.type !== 'attachment') return ''
  return message.title || (message.attachmentType === 'image' ? '' : message.fileName)
}

/** What somebody wrote in a message that another place shows, without its formatting. */
export const QuotedText = ({lineClamp, message}: {lineClamp: number; message: Message | null}) => {
  const styles = useStyles()
  const text = wordsOf(message)
  return (
    !!text && (
      <Markdown serviceOnly lineClamp={lineClamp} style={styles.words}>
        {text}
      </Markdown>
    )
  )
}

/** The middle of a message's picture, if it has one. */
export const QuotedPicture = ({message, size = 80}: {message: Message | null; size?: number}) => {
  if (message?.type !== 'attachment' || message.attachmentType !== 'image' || !message.previewURL) return null
  const {previewHeight, previewURL, previewWidth} = message
  const zoom = previewHeight && previewWidth && zoomImage(previewWidth, previewHeight, size)
  const square = {height: size, width: size}
  return (
    <Box style={[square, {borderRadius, overflow: 'hidden'}]}>
      <FastImage
        // Rows are reused, and the last picture would stay until the next has come.
        key={previewURL}
        resizeMode="cover"
        source={{uri: previewURL}}
        style={zoom ? [zoom.dims, zoom.margins] : square}
      />
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({words: {...getStyle('BodySmall', colors), flexShrink: 1}}))
