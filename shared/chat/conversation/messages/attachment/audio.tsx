/*
 * Draws a voice message: the player, the line that tells of a transfer, and an error text when
 * `transferErrMsg` is set.
 */
import {AudioPlayer} from '@/chat/audio/audio-player'
import {Box2, Text} from '@/common-adapters'
import {playAddress, useAttachmentState} from './state'
import {TransferLine} from './transfer'

/** A voice message, which can be played once it has been sent. */
export const AudioAttachment = () => {
  const message = useAttachmentState()
  const {audioAmps, audioDuration, fileURL, submitState, transferErrMsg} = message
  // While `submitState` is set the player gets no address. `playAddress` also leaves an empty one
  // empty, so the player isn't handed a bare suffix.
  return (
    <Box2 alignItems="flex-start" direction="vertical" gap="xtiny">
      <AudioPlayer
        big
        duration={audioDuration}
        url={submitState ? '' : playAddress(fileURL)}
        visAmps={audioAmps}
      />
      <TransferLine message={message} />
      {!!transferErrMsg && <Text type="BodySmallError">Failed to download attachment, please retry</Text>}
    </Box2>
  )
}
