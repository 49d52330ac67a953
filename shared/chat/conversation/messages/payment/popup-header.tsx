/*
 * Lays out the head of the menu for a payment or a request: a colored block with the amount, then
 * the sender with device and time, then the status and whatever the caller adds. The texts arrive
 * ready for use and are only put into capitals here, with empty ones left out. A second, empty
 * head fills the place while the details are loading.
 */
import type {ReactNode} from 'react'
import {Avatar, Box2, ConnectedUsernames, Icon, ProgressIndicator, Text} from '@/common-adapters'
import {createShowUserProfile} from '@/constants/actions/profile'
import type {MessageRequestPayment, MessageSendPayment, MessageText} from '@/constants/chat'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useDispatch} from '@/util/container'
import {formatTimeForMessages} from '@/util/format-time'

interface Props {
  amountNominal: string
  /**
   * '$2.00 USD' becomes "(APPROXIMATELY $2.00 USD)"; undefined or empty gives no line.
   */
  approxWorth?: string
  bottomLine: string
  /** Below the status. */
  children?: ReactNode
  /**
   * Picks the picture, but has no effect while the status is 'pending', when a clock is drawn
   * instead.
   */
  icon: 'receiving' | 'sending'
  message: MessageRequestPayment | MessageSendPayment | MessageText
  onHidden: () => void
  /**
   * Compared with 'pending' before it is put into capitals, so it has to come in lower case. An
   * empty string shows no status.
   */
  status: string
  topLine: string
}

/** How much, from whom, and how it stands. */
export const PaymentHeader = (props: Props) => {
  const {amountNominal, approxWorth, bottomLine, children, icon, message, onHidden, status, topLine} = props
  const colors = useColors()
  const styles = useStyles()
  const dispatch = useDispatch()
  const {author, deviceName, timestamp, type} = message
  const isPending = status === 'pending'
  // Goes with the ground: the pending one is pale and needs dark words, the usual one is dark
  // purple and needs white.
  const words = {color: isPending ? colors.black_50 : colors.whiteOrWhite}
  // `!!` turns an empty string into false, which React skips; React Native accepts no bare string
  // outside a Text.
  const line = (text?: string) =>
    !!text && (
      <Text center style={words} type="BodyTiny">
        {text.toUpperCase()}
      </Text>
    )
  // Closes the menu before it asks for the profile, so that the menu doesn't stay open over it.
  // Avatar and name share this handler.
  const showSender = () => {
    onHidden()
    dispatch(createShowUserProfile({username: author}))
  }
  return (
    <Box2 gapEnd alignItems="center" direction="vertical" gap="tiny">
      <Box2 centerChildren fullWidth direction="vertical" style={[styles.top, isPending && styles.pending]}>
        {isPending ? (
          <Icon color={colors.black_50} fontSize={40} style={styles.clock} type="iconfont-clock" />
        ) : (
          <Icon type={`icon-fancy-stellar-${icon}-mobile-149-129`} />
        )}
        {line(topLine)}
        <Text center style={words} type="HeaderExtrabold">
          {amountNominal}
        </Text>
        {line(bottomLine)}
        {line(approxWorth && `(APPROXIMATELY ${approxWorth})`)}
      </Box2>
      <Box2 alignItems="center" direction="vertical">
        <Box2 direction="horizontal" gap="xtiny">
          <Text type="BodySmall">{type === 'requestPayment' ? 'Requested by' : 'Sent by'}</Text>
          <Avatar size={16} username={author} onClick={showSender} />
          <ConnectedUsernames
            colorFollowing
            colorYou
            type="BodySmallBold"
            usernames={author}
            onUsernameClicked={showSender}
          />
        </Box2>
        <Text type="BodySmall">{`using device ${deviceName}`}</Text>
        <Text type="BodySmall">{formatTimeForMessages(timestamp)}</Text>
      </Box2>
      {!!status && <Text type="BodySmallSemibold">{status.toUpperCase()}</Text>}
      {children}
    </Box2>
  )
}

/**
 * Borrows ground and padding from the real head. The fixed height stands in for the content that
 * would otherwise stretch the block.
 */
export const LoadingHeader = () => (
  <ProgressIndicator white style={[useStyles().top, {height: 215}]} type="Large" />
)

/**
 * `pending` replaces nothing but the background of `top`, and for that it must come after `top` in
 * the style array.
 */
const useStyles = styleSheetCreate(colors => ({
  clock: {marginBottom: globalMargins.tiny},
  pending: {backgroundColor: colors.black_05},
  top: {backgroundColor: colors.purpleDark, padding: globalMargins.small},
}))
