/*
 * Shows how the transfer of an attachment stands, from the fields of its message alone.
 * `Transferring` is laid over a picture and vanishes when there is nothing to tell. `TransferLine`
 * stands in the flow and keeps its height with a no-break space when it has no label.
 * `TransferFailed` leaves the second attempt to its caller.
 */
import {Box2, ProgressBar, Text} from '@/common-adapters'
import {
  type MessageAttachment,
  messageAttachmentHasProgress,
  messageAttachmentTransferStateToProgressLabel,
} from '@/constants/chat'
import {globalMargins, styleSheetCreate} from '@/styles'

interface Props {
  message: MessageAttachment
}

/** Lies over the corner of a picture. */
export const Transferring = ({message: {transferProgress, transferState}}: Props) => {
  const styles = useStyles()
  // What passes here and isn't "uploading" is called "Downloading", so saving to the phone
  // (`mobileSaving`) reads that way too.
  if (!transferState || transferState === 'remoteUploading') return null
  return (
    <Box2 direction="horizontal" gap="xtiny" style={styles.overlay}>
      <Text style={styles.overlayText} type="BodySmall">
        {transferState === 'uploading' ? 'Uploading' : 'Downloading'}
      </Text>
      <ProgressBar ratio={transferProgress} />
    </Box2>
  )
}

/** Stands below what has no picture. */
export const TransferLine = ({message}: Props) => (
  <Box2 direction="horizontal" gap="tiny">
    <Text type="BodySmall">
      {messageAttachmentTransferStateToProgressLabel(message.transferState) || '\u00a0'}
    </Text>
    {messageAttachmentHasProgress(message) && <ProgressBar ratio={message.transferProgress} />}
  </Box2>
)

/**
 * `to` is put into the sentence as it stands, and only the word "Retry" can be pressed.
 */
export const TransferFailed = ({onRetry, to}: {onRetry: () => void; to: 'download' | 'save'}) => (
  <Text type="BodySmallError">
    {`Failed to ${to}. `}
    <Text underline type="BodySmallError" onClick={onRetry}>
      Retry
    </Text>
  </Text>
)

/**
 * The overlay is positioned absolutely, so a transfer that starts or ends doesn't move the picture
 * below it.
 */
const useStyles = styleSheetCreate(colors => ({
  overlay: {
    backgroundColor: colors.black_50OrBlack_60,
    borderRadius: 2,
    left: globalMargins.tiny,
    paddingHorizontal: globalMargins.xtiny,
    position: 'absolute',
    top: globalMargins.tiny,
  },
  overlayText: {color: colors.whiteOrWhite},
}))
