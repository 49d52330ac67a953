/*
 * Puts the frame around a picture or a video: the title below, the transfer over a corner, and a
 * line to retry a failed save. Its width comes from the preview's size, by the same `fitInThread`
 * that sizes what is inside. A collapsed message is replaced by one word that opens it again.
 */
import type {ReactNode} from 'react'
import {Box, Markdown, Text} from '@/common-adapters'
import {createMessageAttachmentNativeSave, createToggleMessageCollapse} from '@/constants/actions/chat'
import type {MessageAttachment} from '@/constants/chat'
import {globalMargins, padding, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {fitInThread, maxWidth} from '../bounds'
import {ShowToastAfterSaving} from './saved-toast'
import {titleOf} from './state'
import {TransferFailed, Transferring} from './transfer'

/** Room for a few words of a title, or for the transfer, however small the picture is. */
const leastWidth = 170

interface Props {
  /**
   * Not rendered while the message is collapsed, so a video that was playing is unmounted and
   * comes back as its poster.
   */
  children: ReactNode
  message: MessageAttachment
}

/** What a picture and a video have around them. */
export const PictureFrame = ({children, message}: Props) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {isCollapsed, previewHeight, previewWidth, title, transferErrMsg, transferState} = message
  // Has to stay below the hooks, which React needs in the same order on each render.
  if (isCollapsed) return <Collapsed message={message} />
  const {width} = fitInThread(previewWidth, previewHeight)
  // A picture 90 wide gets a frame of 170 if it has a title or a transfer, and one of 90 if it has
  // neither; one 300 wide keeps its 300.
  const hasWords = !!title || !!transferState
  return (
    <>
      <Box style={[styles.frame, {width: hasWords ? Math.max(width, leastWidth) : width}]}>
        <ShowToastAfterSaving message={message} />
        <Box style={styles.picture}>{children}</Box>
        {!!title && (
          <Box style={styles.title}>
            <Markdown allowFontScaling messageType="attachment">
              {titleOf(message)}
            </Markdown>
          </Box>
        )}
        <Transferring message={message} />
      </Box>
      {!!transferErrMsg && (
        <TransferFailed to="save" onRetry={() => dispatch(createMessageAttachmentNativeSave({message}))} />
      )}
    </>
  )
}

/**
 * Holds no state of its own: the tap dispatches the toggle, and the picture returns when the
 * message comes back with `isCollapsed` unset.
 */
const Collapsed = ({message: {conversationIDKey, ordinal}}: {message: MessageAttachment}) => {
  const dispatch = useDispatch()
  const expand = () =>
    dispatch(createToggleMessageCollapse({conversationIDKey, messageID: Number(ordinal), ordinal}))
  return (
    <Text type="BodyTiny" onClick={expand}>
      Collapsed
    </Text>
  )
}

/**
 * `overflow` cuts the picture to the rounded corners. `alignItems` centres a picture that is
 * narrower than its widened frame.
 */
const useStyles = styleSheetCreate(colors => ({
  frame: {
    backgroundColor: colors.black_05_on_white,
    borderRadius: globalMargins.tiny,
    marginVertical: globalMargins.xxtiny,
    maxWidth: '100%',
    overflow: 'hidden',
  },
  picture: {alignItems: 'center', maxWidth},
  title: padding(globalMargins.xtiny, globalMargins.tiny),
}))
