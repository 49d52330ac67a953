import {useState} from 'react'
import {Box2, Button, Icon, NewInput, Video, ZoomableImage} from '@/common-adapters'
import type {MessageAttachment} from '@/constants/chat'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {playAddress} from '../conversation/messages/attachment/state'
import {SentTo} from '../sent-to'

const Preview = ({message}: {message: MessageAttachment}) => {
  const {attachmentType, fileURL, inlineVideoPlayable, previewURL} = message
  if (attachmentType !== 'image')
    return (
      <Box2 centerChildren direction="vertical" style={globalStyles.flexOne}>
        <Icon type="icon-file-uploading-48" />
      </Box2>
    )
  if (inlineVideoPlayable) return <Video allowFile muted autoPlay={false} url={playAddress(fileURL)} />
  const src = fileURL || previewURL
  return !!src && <ZoomableImage src={src} style={globalStyles.flexOne} />
}

interface Props {
  /** Where it goes. */
  destination: string
  message: MessageAttachment
  onSend: (title: string) => void
}

export const Caption = ({destination, message, onSend}: Props) => {
  const styles = useStyles()
  const [title, setTitle] = useState('')
  const send = () => onSend(title)
  return (
    <Box2 direction="vertical" gap="xsmall" style={styles.page}>
      <Preview message={message} />
      <NewInput
        autoCorrect
        autoFocus
        placeholder="Add a caption..."
        textType="Body"
        value={title}
        onChangeText={setTitle}
        onEnterKeyDown={send}
      />
      <SentTo name={destination} />
      <Button fullWidth label="Send" onClick={send} />
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({
  page: {flex: 1, justifyContent: 'flex-end', padding: globalMargins.small},
}))
