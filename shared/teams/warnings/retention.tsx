/*
 * Warns before a retention policy deletes old chat messages, and leaves the change itself to the
 * callbacks from the route. The policy's type picks the words and the icon, the entity type the
 * noun and the notes on channels. Either button runs leave, which closes the screen first.
 */
import {Icon, Text} from '@/common-adapters'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useColors} from '@/styles'
import {useSafeCallback} from '@/util/hooks'
import {useNavigate} from '@/util/use-navigate'
import {AcknowledgedWarning} from './acknowledged'

/**
 * By entityType; a channel reads "the messages in this channel".
 */
const nouns = {
  adhoc: 'conversation',
  'big team': "team's chat",
  channel: 'channel',
  'small team': "team's chat",
}

export const RetentionWarning = ({route}: ScreenProps<'retentionWarning'>) => {
  const {entityType, onCancel, onConfirm, policy} = route.params
  const colors = useColors()
  const {close} = useNavigate()
  // Here cancelling has a callback too, which runs after the close just as onConfirm does.
  const leave = useSafeCallback(
    (then?: () => void) => {
      close()
      then?.()
    },
    {onlyOnce: true}
  )
  // Any other type reads as auto-delete, with the timer and the paler colour.
  const explodes = policy.type === 'explode'
  const isBig = entityType === 'big team'
  return (
    <AcknowledgedWarning
      consequence={`existing messages older than ${policy.title} will be deleted now, for everyone.`}
      footnote={isBig ? "Channels you've set manually will not be affected." : undefined}
      header={
        <Icon
          color={explodes ? colors.black : colors.black_20}
          fontSize={48}
          type={explodes ? 'iconfont-bomb-solid' : 'iconfont-timer-solid'}
        />
      }
      question={`${explodes ? 'Explode' : 'Auto-delete'} chat messages after ${policy.title}?`}
      onCancel={() => leave(onCancel)}
      onConfirm={() => leave(onConfirm)}
    >
      {`You are about to set the messages in this ${nouns[entityType]} to ${explodes ? 'explode' : 'be automatically deleted'} after `}
      <Text type="BodyBold">{`${policy.title}.`}</Text>
      {isBig && " This will affect all the team's channels, except the ones you've set manually."}
    </AcknowledgedWarning>
  )
}
