import type {ColorValue, StyleProp, ViewStyle} from 'react-native'
import {Keyboard} from 'react-native'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useDispatch} from '@/util/container'
import {Box2} from '../box'
import {Icon} from '../icon'
import {Text} from '../text'

export interface LeftActionProps {
  badgeNumber?: number
  customCancelText?: string
  customIconColor?: ColorValue
  disabled?: boolean
  /** Leaves the middle of the header to a title that is centred on the whole of it. */
  hasTextTitle?: boolean
  leftAction?: 'back' | 'cancel'
  leftActionText?: string
  onLeftAction?: () => void
  style?: StyleProp<ViewStyle>
  theme?: 'dark' | 'light'
}

/** The way out of a screen: an arrow back, or a link that cancels. */
export const LeftAction = ({
  customCancelText,
  customIconColor,
  disabled,
  hasTextTitle,
  leftAction,
  leftActionText,
  onLeftAction,
  style,
  theme,
}: LeftActionProps) => {
  const colors = useColors()
  const styles = useStyles()
  const dispatch = useDispatch()
  const goUp = () => {
    Keyboard.dismiss()
    dispatch(createNavigateUp())
  }
  const isCancel = leftAction === 'cancel'
  const content = isCancel ? (
    onLeftAction && (
      <Text style={styles.action} type="BodyBigLink" onClick={onLeftAction}>
        {leftActionText || customCancelText || 'Cancel'}
      </Text>
    )
  ) : onLeftAction || leftAction === 'back' ? (
    <Icon
      color={
        customIconColor ?? (disabled ? colors.black_10 : theme === 'dark' ? colors.white : colors.black_50)
      }
      hint="Back"
      style={styles.action}
      type="iconfont-arrow-left"
      onClick={disabled ? () => {} : (onLeftAction ?? goUp)}
    />
  ) : null
  return (
    content && (
      <Box2 alignItems="flex-start" direction="vertical" style={[hasTextTitle && styles.grow, style]}>
        {content}
      </Box2>
    )
  )
}

const useStyles = styleSheetCreate(() => ({
  action: {paddingHorizontal: globalMargins.small, paddingVertical: globalMargins.tiny},
  grow: {flexGrow: 1},
}))
