import {Box2, FloatingMenu, Icon, ProgressIndicator, Text} from '@/common-adapters'
import type {MessageAttachment, MessageText} from '@/constants/chat'
import {useColors} from '@/styles'
import {msToDHMS} from '@/util/format-duration'
import {lastMinute, useTimeLeft} from '../exploding/use-time-left'
import {SenderHeader} from './header'
import type {PopupProps} from './props'
import {useItems} from './use-items'

type Written = MessageAttachment | MessageText

/** The menu of a text or a file that will explode. */
export const ExplodingPopup = (props: PopupProps<Written>) => {
  const {message, onHidden} = props
  const items = useItems(props)
  const isText = message.type === 'text'
  return (
    <FloatingMenu
      closeOnSelect
      visible
      header={<ExplodingPopupHeader message={message} />}
      items={[
        items.reactions,
        'Divider',
        items.save,
        items.viewMap,
        isText && items.edit,
        items.installBot,
        items.allMedia,
        items.copyText,
        items.reply,
        items.forward,
        items.replyPrivately,
        items.pin,
        items.markUnread,
        items.explode,
        items.kick,
        items.block,
      ]}
      onHidden={onHidden}
    />
  )
}

export const ExplodingPopupHeader = ({message}: {message: Written}) => (
  <>
    <SenderHeader
      color={useColors().black}
      icon="icon-fancy-bomb-mobile-226-96"
      message={message}
      note="using exploding key"
      title="EXPLODING MESSAGE"
    />
    <Countdown message={message} />
  </>
)

const everySecond = () => 0

const Countdown = ({message: {explodingTime, submitState}}: {message: Written}) => {
  const colors = useColors()
  const left = useTimeLeft(explodingTime, everySecond)
  const isUnsent = submitState === 'pending' || submitState === 'failed'
  const isUrgent = !isUnsent && left < lastMinute
  const color = isUrgent ? colors.whiteOrWhite : colors.white
  // The spinner is white in both themes.
  const calm = isUnsent ? colors.blackOrBlack : colors.black
  return (
    <Box2
      centerChildren
      noShrink
      direction="horizontal"
      gap="tiny"
      style={{backgroundColor: isUrgent ? colors.red : calm, height: 46}}
    >
      {isUnsent ? (
        <ProgressIndicator white style={{height: 17, width: 17}} />
      ) : (
        <>
          <Icon color={color} type="iconfont-timer" />
          <Text style={{color}} type="BodySemibold">
            {msToDHMS(left)}
          </Text>
        </>
      )}
    </Box2>
  )
}
