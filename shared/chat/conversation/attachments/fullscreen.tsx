/*
 * Fills the screen with a single attachment, read from the store by conversation and ordinal, so
 * that a change to the message is drawn while it is open. First it is settled whether there is
 * still something to show; if not, a sentence takes the place of the content, and the footer goes
 * too. Otherwise sound is handed to Voice, and pictures and videos to Content, which keeps its own
 * stage of loading. The footer holds the menu and, after a failed transfer, a way to save again.
 */
import {useState} from 'react'
import {AutoMaxSizeImage, Box, Box2, Button, ProgressIndicator, Text} from '@/common-adapters'
import {createMessageAttachmentNativeSave, createShowInfoPanel} from '@/constants/actions/chat'
import {getMessage, isVideoAttachment, type MessageAttachment} from '@/constants/chat'
import type {ScreenProps} from '@/constants/routes/route-table'
import logger from '@/engine/logger'
import {VideoPlayer} from '@/platform/video-player'
import {DarkModeContext, globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {AudioPlayer} from '../../audio/audio-player'
import {spokenName} from '../messages/attachment/image'
import {ShowToastAfterSaving} from '../messages/attachment/saved-toast'
import {asAttachment, playAddress} from '../messages/attachment/state'
import {TransferFailed, Transferring} from '../messages/attachment/transfer'
import {useMessagePopup} from '../messages/popup/use-message-popup'

/**
 * The order decides which reason is given: a message that has exploded is said to have done so
 * even if it also carries an error. One without an author counts as gone. Undefined means that the
 * content can be drawn.
 */
const whyAbsent = ({author, errorReason, exploded}: MessageAttachment) => {
  if (exploded) return 'This message has exploded.'
  if (errorReason) return 'This message was not sent.'
  return author ? undefined : 'This message is no longer there.'
}

/** One picture, video or voice message on black, where the dark theme's colours are the ones that can be read. */
export const AttachmentFullscreen = ({route}: ScreenProps<'chatAttachmentFullscreen'>) => {
  const {conversationIDKey, ordinal} = route.params
  const styles = useStyles()
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const message = asAttachment(useSelector(state => getMessage(state, conversationIDKey, ordinal)))
  // Worked out anew at each render, so a message that explodes while on view unmounts its content,
  // and the address of the file leaves the screen with it.
  const absence = whyAbsent(message)
  const toggleShowingPopup = useMessagePopup({conversationIDKey, ordinal})
  const onAllMedia = () => dispatch(createShowInfoPanel({conversationIDKey, show: true, tab: 'attachments'}))
  return (
    <Box style={styles.screen}>
      <ShowToastAfterSaving message={message} />
      <DarkModeContext value>
        <Box2 direction="horizontal" style={styles.bar}>
          <Text style={styles.link} type="BodyBigLink" onClick={close}>
            Close
          </Text>
          <Text style={styles.link} type="BodyBigLink" onClick={onAllMedia}>
            All media
          </Text>
        </Box2>
        <Box style={styles.content}>
          {absence ? (
            <Text center type="BodySmall">
              {absence}
            </Text>
          ) : message.attachmentType === 'audio' ? (
            <Voice message={message} />
          ) : (
            <Content message={message} />
          )}
          <Transferring message={message} />
        </Box>
        {!absence && (
          <Box2 direction="horizontal" gap="small" style={styles.footer}>
            <Button
              hint="More actions"
              icon="iconfont-ellipsis"
              style={styles.menu}
              onClick={toggleShowingPopup}
            />
            {!!message.transferErrMsg && (
              <TransferFailed
                to="save"
                onRetry={() => dispatch(createMessageAttachmentNativeSave({message}))}
              />
            )}
          </Box2>
        )}
      </DarkModeContext>
    </Box>
  )
}

/**
 * No stage is kept here, unlike in Content: loading and errors are left to the player.
 */
const Voice = ({message: {audioAmps, audioDuration, fileURL}}: {message: MessageAttachment}) => (
  <Box2 alignItems="center" direction="vertical">
    <AudioPlayer big duration={audioDuration} url={playAddress(fileURL)} visAmps={audioAmps} />
  </Box2>
)

const Content = ({message}: {message: MessageAttachment}) => {
  // Starts at 'loading' and ends at 'loaded' or 'failed'. A failure is final for as long as this
  // is mounted, whereas 'loaded' can still turn into 'failed'. While the message has no fileURL,
  // nothing is mounted that could report either, so the spinner stays until an address comes.
  const [stage, setStage] = useState<'failed' | 'loaded' | 'loading'>('loading')
  const {fileURL, previewHeight, previewURL, previewWidth} = message
  const isVideo = isVideoAttachment(message)
  // The preview that stands in for a picture doesn't make up for it.
  const onLoad = () => setStage(last => (last === 'failed' ? last : 'loaded'))
  const onError = () => setStage('failed')
  // A video that fails loses its player, and the sentence stands alone. A picture stays mounted
  // beside the sentence, so a preview that has loaded can remain on view.
  return (
    <>
      {stage === 'loading' && <ProgressIndicator white style={globalStyles.fillAbsolute} type="Large" />}
      {!!fileURL &&
        (isVideo ? (
          stage !== 'failed' && (
            <VideoPlayer
              autoPlay={false}
              source={playAddress(fileURL)}
              onError={error => {
                // The user is shown a fixed sentence, so the details of the error are kept in the
                // log alone.
                logger.error(`Error loading vid: ${JSON.stringify(error)}`)
                onError()
              }}
              onLoad={onLoad}
            />
          )
        ) : (
          <AutoMaxSizeImage
            name={spokenName(message)}
            preview={{height: previewHeight, uri: previewURL, width: previewWidth}}
            source={fileURL}
            onError={onError}
            onLoad={onLoad}
          />
        ))}
      {stage === 'failed' && (
        <Text center style={{padding: globalMargins.small}} type="BodySmallError">
          {isVideo ? "Can't play this video." : "Can't load this picture."}
        </Text>
      )}
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  bar: {justifyContent: 'space-between'},
  content: {flex: 1, justifyContent: 'center'},
  footer: {padding: globalMargins.small},
  link: {padding: globalMargins.small},
  menu: {height: 34, width: 34},
  screen: {backgroundColor: colors.blackOrBlack, flex: 1},
}))
