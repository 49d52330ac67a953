/*
 * Writes the sentence at the top of a payment's or request's row, such as "sent 3 XLM
 * (approximately $2.00 USD)." One style for color and strike-through is shared by all parts of the
 * sentence. A separate line with a spinner takes its place while the details are loading.
 */
import {Box2, Icon, ProgressIndicator, Text} from '@/common-adapters'
import type {IconType} from '@/common-adapters/icon'
import {useColors} from '@/styles'

interface Props {
  action: string
  amount: string
  /**
   * An empty string leaves out the whole bracket.
   */
  approxWorth: string
  canceled: boolean
  icon?: IconType
  /**
   * Changes the colors and ends the sentence in "..." instead of a period.
   */
  pending?: boolean
}

/** A payment or a request in one sentence. */
export const Summary = ({action, amount, approxWorth, canceled, icon, pending}: Props) => {
  const colors = useColors()
  // `as const` keeps 'line-through' and 'none' as literals; widened to string, they wouldn't fit
  // the style's type.
  const style = {
    color: pending ? colors.purpleDarkOrWhite : colors.purpleDarkOrPurpleLight,
    textDecorationLine: canceled ? 'line-through' : 'none',
  } as const
  const bold = (text: string) => (
    <Text style={style} type="BodySmallExtrabold">
      {text}
    </Text>
  )
  return (
    <Box2 alignItems="baseline" direction="horizontal" gap="xtiny">
      {icon && <Icon color={pending ? colors.purpleOrWhite : colors.purple} fontSize={12} type={icon} />}
      <Text style={style} type="BodySmall">
        {action} {bold(amount)}
        {!!approxWorth && <> (approximately {bold(approxWorth)})</>}
        {pending ? '...' : '.'}
      </Text>
      {canceled && (
        <Text style={{flexShrink: 0}} type="BodyTinyBold">
          CANCELED
        </Text>
      )}
    </Box2>
  )
}

/** The service tells of the money a moment after the message. */
export const Loading = () => (
  <Box2 direction="horizontal" gap="tiny">
    <ProgressIndicator style={{height: 22, width: 22}} />
    <Text type="BodySmall">loading...</Text>
  </Box2>
)
