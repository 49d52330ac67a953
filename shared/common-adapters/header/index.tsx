/*
 * Draws a screen's title bar and, in the wrapper, the page beneath it. The handlers given settle
 * what the left side looks like and what it calls, unless `leftAction` or `onLeftAction` say so
 * themselves. A text title is laid over the whole bar and padded clear of both sides, while a
 * title component shares the row with them. The wrapper keeps its own few props and passes the
 * rest on to the header.
 */
import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useArrivalFocus} from '../focus/use-arrival-focus'
import {Box2} from '../layout/box'
import {SafeAreaView, SafeAreaViewTop} from '../layout/safe-area'
import {Text} from '../text/text'
import {LeftAction, type LeftActionProps} from './left-action'
import {type RightAction, RightActions} from './right-actions'

interface HeaderProps
  extends Pick<
    LeftActionProps,
    'badgeNumber' | 'customCancelText' | 'leftAction' | 'leftActionText' | 'onLeftAction'
  > {
  borderless?: boolean
  customComponent?: ReactNode
  headerStyle?: StyleProp<ViewStyle>
  /**
   * If `onCancel` is given too, the left side becomes a cancel link by default, and this handler
   * is used only when `leftAction` is set to "back".
   */
  onBack?: () => void
  onCancel?: () => void
  /**
   * Becomes an action only together with `rightActionLabel`, and only while `rightActions` is
   * undefined; an empty list there means no actions.
   */
  onRightAction?: () => void
  rightActionLabel?: string
  rightActions?: ReadonlyArray<RightAction | undefined>
  title?: string
  titleComponent?: ReactNode
}

/** The header of a screen that draws its own. */
export const HeaderHocHeader = ({
  badgeNumber,
  borderless,
  customCancelText,
  customComponent,
  headerStyle,
  leftActionText,
  onBack,
  onCancel,
  leftAction = onCancel ? 'cancel' : onBack && 'back',
  onLeftAction = leftAction === 'cancel' ? (onCancel ?? onBack) : (onBack ?? onCancel),
  onRightAction,
  rightActionLabel,
  rightActions = onRightAction && rightActionLabel ? [{label: rightActionLabel, onPress: onRightAction}] : [],
  title,
  titleComponent,
}: HeaderProps) => {
  const styles = useStyles()
  const header = useArrivalFocus()
  // Undefined entries go first, because the number of actions sets the title's padding and decides
  // whether there is a right side.
  const actions = rightActions.flatMap(action => action ?? [])
  // A title component takes precedence: with both given, the text is not drawn.
  const hasTextTitle = !!title && !titleComponent
  // The text stands in the middle of the screen, clear of what is beside it.
  const left = leftAction === 'cancel' ? 83 : badgeNumber ? 76 : 53
  // Five actions take no more room than three, since two of them and the menu's icon are shown: 54
  // * 3 = 162. With one action the right padding is 54, and with none it equals the left width, 53
  // beside a plain arrow, which keeps the text centred.
  const titleRoom = {
    paddingLeft: onLeftAction ? left : globalMargins.small,
    paddingRight: actions.length > 0 ? 54 * Math.min(actions.length, 3) : left,
  }
  return (
    <Box2
      ref={header}
      direction="horizontal"
      style={[styles.header, borderless && styles.borderless, headerStyle]}
    >
      {customComponent}
      {hasTextTitle && (
        <Box2 centerChildren direction="vertical" style={[globalStyles.fillAbsolute, titleRoom]}>
          <Text center heading lineClamp={1} type="BodyBig">
            {title}
          </Text>
        </Box2>
      )}
      <LeftAction
        badgeNumber={badgeNumber}
        customCancelText={customCancelText}
        hasTextTitle={hasTextTitle}
        leftAction={leftAction}
        leftActionText={leftActionText}
        onLeftAction={onLeftAction}
      />
      {titleComponent && (
        <Box2 alignItems="center" direction="vertical" style={styles.title}>
          {titleComponent}
        </Box2>
      )}
      {actions.length > 0 && (
        <Box2 alignItems="flex-end" direction="vertical" style={hasTextTitle && styles.right}>
          <RightActions actions={actions} />
        </Box2>
      )}
    </Box2>
  )
}

interface WrapperProps extends HeaderProps {
  children?: ReactNode
  /**
   * Its presence also decides whether there is a safe area at the bottom; the same holds for the
   * style of the top.
   */
  customSafeAreaBottomStyle?: StyleProp<ViewStyle>
  customSafeAreaTopStyle?: StyleProp<ViewStyle>
  skipHeader?: boolean
}

/** A screen under its own header. */
export const HeaderHocWrapper = ({
  children,
  customSafeAreaBottomStyle,
  customSafeAreaTopStyle,
  skipHeader,
  ...header
}: WrapperProps) => (
  <Box2 direction="vertical" fullHeight>
    {customSafeAreaTopStyle && <SafeAreaViewTop style={customSafeAreaTopStyle} />}
    {!skipHeader && <HeaderHocHeader {...header} />}
    <Box2 direction="vertical" style={globalStyles.flexOne}>
      {children}
    </Box2>
    {customSafeAreaBottomStyle && <SafeAreaView edges={['bottom']} style={customSafeAreaBottomStyle} />}
  </Box2>
)

const useStyles = styleSheetCreate(colors => ({
  borderless: {borderBottomWidth: 0},
  header: {
    backgroundColor: colors.white,
    borderBottomColor: colors.black_10,
    borderBottomWidth: 1,
    height: 56,
  },
  right: globalStyles.flexGrow,
  title: {flexGrow: 1, flexShrink: 2, paddingHorizontal: globalMargins.tiny},
}))
