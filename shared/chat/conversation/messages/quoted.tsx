import {Box, FastImage, Text} from '@/common-adapters'
import {type Message, zoomImage} from '@/constants/chat'
import {borderRadius} from '@/styles'

/** Stands for a message that was deleted or has exploded since it was answered. */
export const QuotedGone = () => <Text type="BodyTiny">The original message was deleted.</Text>

/** What stands for a message where another place shows it. */
export const quotedText = (message: Message | null) => {
  if (message?.type === 'text') return message.text.stringValue()
  if (message?.type !== 'attachment') return ''
  return message.title || (message.attachmentType === 'image' ? '' : message.fileName)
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
        resizeMode="cover"
        source={{uri: previewURL}}
        style={zoom ? [zoom.dims, zoom.margins] : square}
      />
    </Box>
  )
}
