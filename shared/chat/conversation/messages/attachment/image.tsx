import {ClickableBox, FastImage} from '@/common-adapters'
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

export const Preview = ({message}: {message: MessageAttachment}) => (
  <FastImage
    resizeMode="cover"
    source={{uri: message.previewURL}}
    style={fitInThread(message.previewWidth, message.previewHeight)}
  />
)

/** A phone's camera gives names that say nothing. */
export const spokenName = ({deviceType, fileName, inlineVideoPlayable}: MessageAttachment) =>
  deviceType === 'desktop' ? fileName : `${inlineVideoPlayable ? 'Video' : 'Image'} from mobile`
