import {useState} from 'react'
import {Box, Box2, Text} from '@/common-adapters'
import {createMessageDelete, createMessageSend} from '@/constants/actions/chat'
import {UICoinFlipPhase} from '@/constants/protocol/chat1'
import {globalMargins, globalStyles} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useMessage} from '../contexts'
import {Barred} from './barred'
import {CoinFlipError} from './error'
import {Progress} from './progress'
import {CoinFlipResult} from './result'

/** A draw that the members' devices make together, as far as it has come. */
export const CoinFlipContainer = () => {
  const dispatch = useDispatch()
  const message = useMessage('text')
  const gameID = message?.flipGameID ?? ''
  const status = useSelector(({chat2}) => chat2.flipStatusMap.get(gameID))
  const [isResent, setResent] = useState(false)
  if (!message) return null

  const {conversationIDKey, errorReason, ordinal, outboxID, text} = message
  const isStuck = !!errorReason && !!outboxID
  const hasFailed = status?.phase === UICoinFlipPhase.error
  const cancel = () => dispatch(createMessageDelete({conversationIDKey, ordinal}))
  const resend = () => {
    if (!text.stringValue() || isResent) return
    // From here on the new flip has the links.
    setResent(true)
    // The new message takes its place.
    if (isStuck) cancel()
    dispatch(createMessageSend({conversationIDKey, text}))
  }
  const isComplete = status?.phase === UICoinFlipPhase.complete && !isResent

  const links =
    errorReason || hasFailed ? (
      <Box2 direction="horizontal" gap="small">
        {!isResent && (
          <Text underline type="BodySmallError" onClick={resend}>
            Try again
          </Text>
        )}
        {isStuck && (
          <Text underline type="BodySmallError" onClick={cancel}>
            Cancel
          </Text>
        )}
      </Box2>
    ) : (
      // Its room is kept, so that the thread doesn't jump at the end.
      <Box aria-hidden={!isComplete} style={[globalStyles.flexBoxRow, !isComplete && globalStyles.opacity0]}>
        <Text type="BodySmallSemiboldPrimaryLink" onClick={isComplete ? resend : undefined}>
          Flip again
        </Text>
      </Box>
    )
  const flip = (
    <Box2 direction="vertical" gap="tiny">
      {hasFailed ? <CoinFlipError error={status.errorInfo} /> : <Progress status={status} />}
      {status?.resultInfo && <CoinFlipResult result={status.resultInfo} />}
      {links}
    </Box2>
  )
  return <Box style={{marginVertical: globalMargins.xtiny}}>{hasFailed ? flip : <Barred>{flip}</Barred>}</Box>
}
