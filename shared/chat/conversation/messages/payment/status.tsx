/*
 * Shows a payment inside the text of a message as a colored label with an icon, which opens a menu
 * when tapped. The status comes from the store by the payment's id, unless the markdown passes an
 * error, and one table turns it into colors and icon. The same error decides which menu opens: one
 * that prints it, or the full payment popup.
 */
import {Box, Divider, FloatingMenu, Icon, Text, usePopup2} from '@/common-adapters'
import type {IconType} from '@/common-adapters/icon'
import type {InlinePaymentProps} from '@/common-adapters/markdown/inline-payment'
import type {ChatPaymentInfo} from '@/constants/chat'
import {borderRadius, type ColorName, globalMargins, useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {useMessage} from '../contexts'
import {SendPaymentPopup} from './popup'

/**
 * Holds names of colors, not colors, so that the table can be built once at load; `useColors`
 * resolves them at render.
 */
interface Look {
  ground: ColorName
  icon: IconType
  /**
   * Left out, the icon takes the color of the words.
   */
  iconColor?: ColorName
  words: ColorName
}

const completed: Look = {ground: 'purple_10OrPurple', icon: 'iconfont-success', words: 'purpleDarkOrWhite'}
const pending: Look = {ground: 'greyLight', icon: 'iconfont-clock', words: 'black_50OrWhite'}
const failed: Look = {ground: 'red_10OrRed', icon: 'iconfont-remove', words: 'redDarkOrWhite'}

/**
 * Keyed by the whole status type, so a status that is added there fails to compile until it gets a
 * look here. `claimable` copies `completed` and changes only the color of the icon.
 */
const looks: Record<ChatPaymentInfo['status'], Look> = {
  canceled: failed,
  claimable: {...completed, iconColor: 'black_50'},
  completed,
  error: failed,
  none: failed,
  pending,
  unknown: pending,
}

/** A payment in the running text of a message. What went wrong with one is its author's business. */
export const PaymentStatus = ({allowFontScaling, error, paymentID = '', text}: InlinePaymentProps) => {
  const colors = useColors()
  const message = useMessage('text')
  const isYours = useSelector(({config}) => config.username === message?.author)
  // An error that was passed in beats the store. A payment that the map doesn't know, or one
  // without an id, counts as pending and gets the clock.
  const status = useSelector(({chat2}) =>
    error ? 'error' : (chat2.paymentStatusMap.get(paymentID)?.status ?? 'pending')
  )
  const {popup, toggleShowingPopup} = usePopup2(({hide}) =>
    error ? (
      <PaymentStatusError error={error} onHidden={hide} />
    ) : (
      message && <SendPaymentPopup message={message} paymentID={paymentID} onHidden={hide} />
    )
  )
  // Has to stay below the hooks, which must run even when there is no text message.
  if (!message) return null
  // `words` must be taken out before `iconColor`, whose default refers to it.
  const {ground, icon, words, iconColor = words} = looks[status]
  // For a reader who isn't the author, this leaves `canceled`, `error`, `none` and `unknown`
  // without a tap; the author can open them all.
  const allowPopup = isYours || status === 'completed' || status === 'pending' || status === 'claimable'
  return (
    <>
      <Text
        allowFontScaling={allowFontScaling}
        style={{backgroundColor: colors[ground], borderRadius, color: colors[words]}}
        type="BodyExtrabold"
        onClick={allowPopup ? toggleShowingPopup : undefined}
      >
        {`\u00a0${text}\u00a0`}
        <Icon color={colors[iconColor]} fontSize={12} type={icon} />
        {'\u00a0'}
      </Text>
      {popup}
    </>
  )
}

/**
 * Needs neither message nor id: the header prints the error as it came, and the menu has no items.
 */
const PaymentStatusError = ({error, onHidden}: {error: string; onHidden: () => void}) => {
  const style = {color: useColors().redDarkOrRed, padding: globalMargins.small}
  const header = (
    <Box>
      <Text center style={style} type="BodyExtrabold">
        Failed to send payment
      </Text>
      <Divider />
      <Text center style={style} type="BodySemibold">
        {error}
      </Text>
    </Box>
  )
  return <FloatingMenu closeOnSelect visible header={header} items={[]} onHidden={onHidden} />
}
