/*
 * Lines up the small marks beside a message: countdown, revoked device, coins and bot, in that
 * order. A mark is drawn when its prop is set, while the box around them is there even when it's
 * empty.
 */
import {Box, Box2, Icon} from '@/common-adapters'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {ExplodingMeta} from './exploding/countdown'

/**
 * The caller decides what applies. Nothing here looks at the message, and an empty botname counts
 * as no bot.
 */
interface Props {
  /** The bot that a message was encrypted for. */
  botname?: string
  showCoinsIcon?: boolean
  showExplodingCountdown?: boolean
  showRevoked?: boolean
}

/** What is to be known of a message besides its content. */
export const RightSide = ({botname, showCoinsIcon, showExplodingCountdown, showRevoked}: Props) => {
  const styles = useStyles()
  const {black_35} = useColors()
  return (
    <Box2 alignSelf="flex-start" direction="horizontal" gap="tiny" style={styles.icons}>
      {showExplodingCountdown && <ExplodingMeta />}
      {showRevoked && (
        <Box aria-label="Revoked device" role="img">
          <Icon color={black_35} type="iconfont-rip" />
        </Box>
      )}
      {showCoinsIcon && <Icon type="icon-stellar-coins-stacked-16" />}
      {!!botname && (
        <Box aria-label={`Encrypted for @${botname}`} role="img">
          <Icon color={black_35} type="iconfont-bot" />
        </Box>
      )}
    </Box2>
  )
}

/**
 * The minimum height holds the place open at 20 when there is no mark in it.
 */
const useStyles = styleSheetCreate(() => ({icons: {minHeight: 20, paddingLeft: globalMargins.tiny}}))
