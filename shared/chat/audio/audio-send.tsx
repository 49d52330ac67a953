/*
 * Shows a staged recording in a bar with a small player between a button to discard it and one to
 * send it. It keeps no state: both buttons call back to the owner, which has to take the bar away.
 */
import {Box, Button, Icon} from '@/common-adapters'
import type {Recording} from '@/constants/actions/chat/attachments'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {AudioPlayer} from './audio-player'

interface Props {
  onDiscard: () => void
  onSend: () => void
  recording: Recording
}

/** Covers the input with a recording, to be listened to before it is sent. */
export const AudioSend = ({onDiscard, onSend, recording: {amps, duration, path}}: Props) => {
  const styles = useStyles()
  // The recorder gives a bare path, while the player wants a url, hence the scheme in front. The
  // empty box takes the spare width and so pushes Send to the right edge.
  return (
    <Box style={styles.layer}>
      <Icon hint="Discard the recording" padding="tiny" type="iconfont-remove" onClick={onDiscard} />
      <AudioPlayer big={false} duration={duration} maxWidth={120} url={`file://${path}`} visAmps={amps} />
      <Box style={globalStyles.flexGrow} />
      <Button small label="Send" onClick={onSend} />
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  layer: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderColor: colors.black_10,
    borderTopWidth: 1,
    flex: 1,
    flexDirection: 'row',
    gap: globalMargins.xtiny,
    paddingHorizontal: globalMargins.tiny,
  },
}))
