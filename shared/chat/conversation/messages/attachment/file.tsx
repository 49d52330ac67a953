/*
 * Draws a file as a card with an icon, its name and, where it has one, its title. The message
 * comes from `useAttachmentState`, which gives an empty one if the real one has gone. Pressing the
 * card and pressing "Retry" run the same `onDownload`, whose progress and failure come back
 * through the message.
 */
import {AsWritten, Box2, ClickableBox, Icon, Text} from '@/common-adapters'
import {createMessageAttachmentNativeShare} from '@/constants/actions/chat'
import {isPathTarnwrap} from '@/constants/crypto/files'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {useRowPopup} from '../popup/use-message-popup'
import {MessageMarkdown} from '../text'
import {ShowToastAfterSaving} from './saved-toast'
import {titleOf, useAttachmentState} from './state'
import {TransferFailed, TransferLine} from './transfer'

/** A tap hands the file to the phone's other apps. */
export const FileAttachment = () => {
  const toggleMessageMenu = useRowPopup()
  const styles = useStyles()
  const dispatch = useDispatch()
  const message = useAttachmentState()
  const {fileName, id, title, transferErrMsg, transferState} = message
  const isTarnwrapFile = isPathTarnwrap(fileName)
  // A title that only repeats the name isn't shown twice. `a.pdf` titled "Report" gets the title
  // with the small name below it; titled `a.pdf` it gets the name alone, in semibold.
  const hasTitle = !!title && title !== fileName
  const onDownload = () => {
    // An empty message has nothing to hand over, and further taps during a download must not ask
    // for it again.
    if (id && transferState !== 'downloading') dispatch(createMessageAttachmentNativeShare({message}))
  }
  // `TransferLine` takes up a line even when it has no label, so it is left out here until there
  // is a transfer; otherwise each card would end in a blank line.
  return (
    <ClickableBox role="link" style={styles.card} onClick={onDownload} onLongPress={toggleMessageMenu}>
      <ShowToastAfterSaving message={message} />
      <Box2 direction="horizontal" gap="tiny">
        <Icon type={isTarnwrapFile ? 'icon-file-tarnwrap-32' : 'icon-file-32'} />
        <Box2 direction="vertical" style={globalStyles.flexOne}>
          {hasTitle && <MessageMarkdown>{titleOf(message)}</MessageMarkdown>}
          <Text style={isTarnwrapFile && styles.tarnwrap} type={hasTitle ? 'BodyTiny' : 'BodySemibold'}>
            <AsWritten>{fileName}</AsWritten>
          </Text>
        </Box2>
      </Box2>
      {!!transferState && <TransferLine message={message} />}
      {!!transferErrMsg && <TransferFailed to="download" onRetry={onDownload} />}
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  card: {paddingVertical: globalMargins.xxtiny},
  tarnwrap: {color: colors.greenDarkOrGreen},
}))
