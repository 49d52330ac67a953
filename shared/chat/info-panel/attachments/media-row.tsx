import {useState} from 'react'
import {Box, ClickableBox, FastImage, Icon, ProgressIndicator, Text} from '@/common-adapters'
import {createAttachmentPreviewSelect} from '@/constants/actions/chat'
import type {MessageAttachment} from '@/constants/chat'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useDispatch} from '@/util/container'
import {formatAudioRecordDuration} from '@/util/format-duration'
import {usePlace} from './use-place'

export const thumbsPerRow = 4

export const MediaRow = ({messages}: {messages: ReadonlyArray<MessageAttachment>}) => (
  <Box style={globalStyles.flexBoxRow}>
    {messages.map(message => (
      <MediaThumb key={message.id} message={message} />
    ))}
  </Box>
)

const MediaThumb = ({message}: {message: MessageAttachment}) => {
  const {audioAmps, audioDuration, fileName, previewURL, title, videoDuration} = message
  const colors = useColors()
  const styles = useStyles()
  const dispatch = useDispatch()
  const place = usePlace(message)
  const [isLoading, setLoading] = useState(!!previewURL)
  return (
    <ClickableBox
      aria-label={audioAmps.length > 0 ? 'Voice message' : title || fileName}
      role="button"
      style={styles.thumb}
      onClick={() => dispatch(createAttachmentPreviewSelect(place))}
    >
      {audioAmps.length > 0 ? (
        <>
          <Box style={styles.circle}>
            <Icon color={colors.whiteOrWhite} type="iconfont-mic" />
          </Box>
          {audioDuration > 0 && <Text type="BodyTiny">{formatAudioRecordDuration(audioDuration)}</Text>}
        </>
      ) : (
        <>
          <FastImage
            resizeMode="cover"
            source={{uri: previewURL}}
            style={globalStyles.fillAbsolute}
            onLoadEnd={() => setLoading(false)}
          />
          {isLoading && <ProgressIndicator />}
          {!!videoDuration && <Icon style={styles.film} type="icon-film-64" />}
        </>
      )}
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  circle: {
    ...globalStyles.flexBoxCenter,
    backgroundColor: colors.blue,
    borderRadius: 20,
    height: 40,
    width: 40,
  },
  film: {
    bottom: globalMargins.xtiny,
    height: 16,
    position: 'absolute',
    right: globalMargins.xtiny,
    width: 16,
  },
  thumb: {
    ...globalStyles.flexBoxCenter,
    aspectRatio: 1,
    backgroundColor: colors.blueGrey,
    borderColor: colors.white,
    borderRadius: 0,
    borderWidth: 1,
    gap: globalMargins.xtiny,
    width: `${100 / thumbsPerRow}%`,
  },
}))
