import {use} from 'react'
import {AsWritten, Box2, ClickableBox, Icon, ProgressBar, Text} from '@/common-adapters'
import {createMessageAttachmentNativeShare} from '@/constants/actions/chat'
import type {MessageAttachment} from '@/constants/chat'
import {globalMargins, globalStyles, padding} from '@/styles'
import {useDispatch} from '@/util/container'
import {formatTimeForMessages} from '@/util/format-time'
import {TodayContext} from '@/util/today'
import {useMessagePopup} from '../../conversation/messages/popup/use-message-popup'
import {usePlace} from './use-place'

export const DocViewRow = ({message}: {message: MessageAttachment}) => {
  const {author, fileName, timestamp, title, transferErrMsg, transferProgress, transferState} = message
  const dispatch = useDispatch()
  const place = usePlace(message)
  const showPopup = useMessagePopup(place)
  const time = formatTimeForMessages(timestamp, use(TodayContext))
  const name = <AsWritten>{fileName}</AsWritten>
  const hasTitle = !!title && title !== fileName
  return (
    <ClickableBox
      role="button"
      style={padding(globalMargins.tiny, globalMargins.small)}
      onClick={() => dispatch(createMessageAttachmentNativeShare({message: {...message, ...place}}))}
      onLongPress={showPopup}
    >
      <Box2 direction="horizontal" gap="xsmall">
        <Icon type="icon-file-32" />
        <Box2 direction="vertical" style={globalStyles.flexOne}>
          <Text lineClamp={2} type="BodySemibold">
            {hasTitle ? title : name}
          </Text>
          {hasTitle && (
            <Text lineClamp={1} type="BodyTiny">
              {name}
            </Text>
          )}
          <Text type="BodySmall">{`Sent by ${author} • ${time}`}</Text>
          {transferState === 'downloading' && (
            <Box2 direction="horizontal" gap="tiny">
              <Text type="BodySmall">Downloading...</Text>
              <ProgressBar ratio={transferProgress} />
            </Box2>
          )}
          {!!transferErrMsg && <Text type="BodySmallError">{transferErrMsg}</Text>}
        </Box2>
      </Box2>
    </ClickableBox>
  )
}
