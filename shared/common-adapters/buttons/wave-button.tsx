/*
 * Sends a `:wave:` message to a user or into a conversation, and shows "Waved" once that has
 * worked. The press dispatches the message under a waiting key, and the store's waiting and error
 * state for that key then decides what is shown. Only the fact of the press is kept in the
 * component.
 */
import {useState} from 'react'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {createMessageSend, createMessageSendByUsernames} from '@/constants/actions/chat'
import type {ConversationIDKey} from '@/constants/chat/ids'
import {globalStyles, useColors} from '@/styles'
import {useAnyErrors, useAnyWaiting, useDispatch} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {Emoji} from '../emoji/emoji'
import {Icon} from '../icon'
import {Box, Box2} from '../layout/box'
import {Text} from '../text/text'
import {Button} from './button'

/**
 * Exactly one of the two targets is given. The other is declared as `undefined`, so that both can
 * be destructured and a check of one settles the type of the other.
 */
type Props = {
  disabled?: boolean
  small?: boolean
  style?: StyleProp<ViewStyle>
  /** There are more people than one. */
  toMany?: boolean
} & (
  | {conversationIDKey?: undefined; username: string}
  | {conversationIDKey: ConversationIDKey; username?: undefined}
)

/**
 * For the user `alice` this gives `settings:waveButton:alice`. Buttons with the same target share
 * the key, and so the spinner and the error.
 */
const getWaveWaitingKey = (name: string) => `settings:waveButton:${name}`

/** Greets somebody with one press. */
export const WaveButton = ({conversationIDKey, disabled, small, style, toMany, username}: Props) => {
  const colors = useColors()
  const dispatch = useDispatch()
  const [hasPressed, setPressed] = useState(false)
  const waitingKey = getWaveWaitingKey(username ?? conversationIDKey)
  const waiting = useAnyWaiting(waitingKey)
  const hasFailed = !!useAnyErrors(waitingKey)
  // Before the first press nothing waits and nothing has failed either, hence `hasPressed`. After
  // an error this is false again, so the button comes back for another try.
  const hasWaved = hasPressed && !waiting && !hasFailed
  const wave = () => {
    const text = new HiddenString(':wave:')
    dispatch(
      username === undefined
        ? createMessageSend({conversationIDKey, text, waitingKey})
        : createMessageSendByUsernames({text, usernames: username, waitingKey})
    )
    setPressed(true)
  }
  const label = toMany ? 'Wave at everyone' : 'Wave'
  // The button has children in place of a `label`, so `hint` gives it its spoken name. Once waved
  // it is only transparent, so its handler is taken away as well.
  return (
    <Box style={[styles.box, style]}>
      {/* It keeps its place, so that nothing beside it moves. */}
      <Box aria-hidden={hasWaved} style={hasWaved && globalStyles.opacity0}>
        <Button
          disabled={disabled}
          hint={label}
          mode="Secondary"
          small={small}
          waiting={waiting}
          onClick={hasWaved ? undefined : wave}
        >
          <Text style={{color: colors.blueDarkOrBlueLight}} type="BodySemibold">
            {label}{' '}
          </Text>
          <Emoji emojiName=":wave:" size={18} />
        </Button>
      </Box>
      {hasWaved && (
        <Box2 centerChildren direction="horizontal" gap="xtiny" style={globalStyles.fillAbsolute}>
          <Icon color={colors.black_50} sizeType="Tiny" type="iconfont-check" />
          <Text type="BodySmall">Waved</Text>
        </Box2>
      )}
    </Box>
  )
}

const styles = StyleSheet.create({box: {flexShrink: 0}})
