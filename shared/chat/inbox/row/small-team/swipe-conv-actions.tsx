/*
 * Wraps a conversation's row in a swipeable that holds three buttons: mark as unread, mute or
 * unmute, and hide. The row is passed through as children with its press handler, and the buttons
 * are made from the swipeable's progress value. Pressing one dispatches its action and then closes
 * the row through the shared ref.
 */
import type {ReactNode} from 'react'
import Animated, {type SharedValue, useAnimatedStyle} from 'react-native-reanimated'
import {ClickableBox, Icon, Swipeable, Text} from '@/common-adapters'
import type {IconType} from '@/common-adapters/icon'
import type {SwipeCloseRef} from '@/common-adapters/swipes/swipeable'
import {createHideConversation, createMarkAsUnread, createMuteConversation} from '@/constants/actions/chat'
import {type ConversationIDKey, isMuted} from '@/constants/chat'
import {type ColorName, globalStyles, styleSheetCreate, useColors} from '@/styles'
import type {Action} from '@/util/action'
import {useDispatch, useSelector} from '@/util/container'

const actionWidth = 64
/**
 * This has to equal the length of the actions array in Actions. It sets both the width to uncover,
 * 3 * 64 = 192, and the place of each button.
 */
const numActions = 3

interface Row {
  conversationIDKey: ConversationIDKey
  swipeCloseRef: SwipeCloseRef
}

/** A conversation's row, which uncovers what can be done with it when it is dragged to the left. */
export const SwipeConvActions = ({
  children,
  onClick,
  ...row
}: Row & {children: ReactNode; onClick: () => void}) => (
  <Swipeable
    actionWidth={actionWidth * numActions}
    extraData={row.conversationIDKey}
    makeActions={progress => <Actions {...row} progress={progress} />}
    swipeCloseRef={row.swipeCloseRef}
    onClick={onClick}
  >
    {children}
  </Swipeable>
)

const Actions = ({conversationIDKey, progress, swipeCloseRef}: Row & {progress: SharedValue<number>}) => {
  const dispatch = useDispatch()
  // Read from the store here and not passed in, so the label and the action turn round together
  // once the conversation is muted.
  const muted = useSelector(state => isMuted(state, conversationIDKey))
  // Each entry joins what a button looks like with the action it dispatches. Their order is the
  // order of the buttons from left to right.
  const actions: Array<Look & {action: Action}> = [
    {
      action: createMarkAsUnread({conversationIDKey, readMsgID: null}),
      color: 'blue',
      icon: 'iconfont-envelope-solid',
      text: 'Unread',
    },
    {
      action: createMuteConversation({conversationIDKey, muted: !muted}),
      color: 'orange',
      icon: 'iconfont-shh',
      text: muted ? 'Unmute' : 'Mute',
    },
    {
      action: createHideConversation({conversationIDKey}),
      color: 'greyDarker',
      icon: 'iconfont-hide',
      text: 'Hide',
    },
  ]
  // The icon serves as key because it differs between the entries and stays the same when Mute
  // becomes Unmute, so that button is updated and not replaced. The indexes 0, 1 and 2 give a mult
  // of 0, 1/3 and 2/3.
  return actions.map(({action, ...look}, index) => (
    <ActionButton
      key={look.icon}
      {...look}
      mult={index / numActions}
      progress={progress}
      onClick={() => {
        dispatch(action)
        // The ref holds nothing until a close function has been put there, hence the optional
        // call.
        swipeCloseRef.current?.()
      }}
    />
  ))
}

interface Look {
  color: ColorName
  icon: IconType
  text: string
}

interface ActionButtonProps extends Look {
  /** Where it begins, as a part of the uncovered width. */
  mult: number
  onClick: () => void
  progress: SharedValue<number>
}

const ActionButton = ({color, icon, mult, onClick, progress, text}: ActionButtonProps) => {
  const colors = useColors()
  const styles = useStyles()
  // All columns are pinned to the left edge and moved apart by this shift. At a progress of -192
  // they stand at 0, 64 and 128, side by side; at 0 they lie on top of each other. Reading the
  // shared value inside the animated style moves them without a React render for each frame.
  const shift = useAnimatedStyle(() => ({transform: [{translateX: mult * -progress.get()}]}))
  return (
    <Animated.View style={[styles.column, {backgroundColor: colors[color]}, shift]}>
      <ClickableBox role="button" style={styles.button} onClick={onClick}>
        <Icon color={colors.whiteOrWhite} type={icon} />
        <Text style={styles.text} type="BodySmall">
          {text}
        </Text>
      </ClickableBox>
    </Animated.View>
  )
}

const useStyles = styleSheetCreate(colors => ({
  button: {...globalStyles.flexOne, ...globalStyles.flexBoxCenter},
  column: {bottom: 0, left: 0, position: 'absolute', top: 0, width: actionWidth},
  text: {color: colors.whiteOrWhite},
}))
