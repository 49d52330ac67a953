import {Box, ClickableBox, FastImage} from '@/common-adapters'
import {createAttachmentPreviewSelect} from '@/constants/actions/chat'
import type {MessageAttachment} from '@/constants/chat'
import {useDispatch} from '@/util/container'
import {fitInThread} from '../bounds'
import {useRowPopup} from '../popup/use-message-popup'
import {PictureFrame} from './frame'
import {useAttachmentState} from './state'

export const Image2 = () => {
  const toggleMessageMenu = useRowPopup()
  const dispatch = useDispatch()
  const message = useAttachmentState()
  const {conversationIDKey, ordinal} = message
  return (
    <PictureFrame message={message}>
      <ClickableBox
        aria-label={spokenName(message)}
        role="button"
        onClick={() => dispatch(createAttachmentPreviewSelect({conversationIDKey, ordinal}))}
        onLongPress={toggleMessageMenu}
      >
        <Preview message={message} />
      </ClickableBox>
    </PictureFrame>
  )
}

/** Keeps the room of a picture that isn't there before the file has gone up. */
export const Preview = ({
  message: {previewHeight, previewURL, previewWidth},
}: {
  message: MessageAttachment
}) => {
  const size = fitInThread(previewWidth, previewHeight)
  return previewURL ? (
    <FastImage resizeMode="cover" source={{uri: previewURL}} style={size} />
  ) : (
    <Box style={[size, {minHeight: leastHeight}]} />
  )
}

/** As high as the card of a file. */
const leastHeight = 40

/** A phone's camera gives names that say nothing. */
export const spokenName = ({deviceType, fileName, inlineVideoPlayable}: MessageAttachment) =>
  deviceType === 'desktop' ? fileName : `${inlineVideoPlayable ? 'Video' : 'Image'} from mobile`
