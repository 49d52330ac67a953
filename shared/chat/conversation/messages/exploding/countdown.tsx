import {useState} from 'react'
import {Box, ClickableBox, Icon, Text} from '@/common-adapters'
import {getMessage, isTextOrAttachment} from '@/constants/chat'
import {globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {formatDurationShort} from '@/util/format-duration'
import {useMessageIds} from '../contexts'
import {useMessagePopup} from '../popup/use-message-popup'
import {lastMinute, useTimeLeft} from './use-time-left'

/** The little clock beside a message that will explode. Until that is sent, it only keeps its place. */
export const ExplodingMeta = () => {
  const styles = useStyles()
  const ids = useMessageIds()
  const showPopup = useMessagePopup(ids)
  const explodesAt = useSelector(state => {
    const message = getMessage(state, ids.conversationIDKey, ids.ordinal)
    return message && isTextOrAttachment(message) && message.submitState !== 'pending'
      ? message.explodingTime
      : 0
  })
  if (!explodesAt) return <Box style={styles.circle} />
  return <Countdown key={`${ids.ordinal} ${explodesAt}`} explodesAt={explodesAt} onClick={showPopup} />
}

const Countdown = ({explodesAt, onClick}: {explodesAt: number; onClick: () => void}) => {
  const styles = useStyles()
  const colors = useColors()
  const left = useTimeLeft(explodesAt)
  const [wasOver] = useState(left <= 0)
  if (wasOver) return null
  const isUrgent = left < lastMinute
  return (
    <ClickableBox
      aria-label="Exploding message"
      hitSlop={slop}
      role="button"
      style={[styles.circle, left > 0 && {backgroundColor: isUrgent ? colors.red : colors.black}]}
      onClick={onClick}
    >
      {left > 0 ? (
        <Text
          style={[styles.time, {color: isUrgent ? colors.whiteOrWhite : colors.white}]}
          type="BodyTinyBold"
        >
          {formatDurationShort(left)}
        </Text>
      ) : (
        <Icon color={colors.black} type="iconfont-boom" />
      )}
    </ClickableBox>
  )
}

const slop = {bottom: 4, left: 12, right: 12, top: 4}

const useStyles = styleSheetCreate(() => ({
  circle: {...globalStyles.flexBoxCenter, borderRadius: 10, height: 20, minWidth: 20},
  // "60m" is the widest.
  time: {flexShrink: 0, fontSize: 8, letterSpacing: -0.25},
}))
