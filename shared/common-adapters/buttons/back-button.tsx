/*
 * Draws the back arrow with an optional badge and decides what a press on it does. A press runs
 * the caller's `onClick` if there is one, and otherwise puts the keyboard away and closes the
 * screen.
 */
import {type ColorValue, Keyboard, type StyleProp, type ViewStyle} from 'react-native'
import {globalMargins, padding, styleSheetCreate} from '@/styles'
import {useNavigate} from '@/util/use-navigate'
import {Icon} from '../icon'
import {Badge, badgeHint} from '../labels/badge'
import {ClickableBox} from '../presses/clickable-box'

interface BackButtonProps {
  /**
   * With 0 or nothing here no badge is drawn.
   */
  badgeNumber?: number
  disabled?: boolean
  iconColor?: ColorValue
  /** In place of going back one screen. */
  onClick?: () => void
  style?: StyleProp<ViewStyle>
}

/** The arrow of a screen's header. */
export const BackButton = ({badgeNumber, disabled, iconColor, onClick, style}: BackButtonProps) => {
  const styles = useStyles()
  const {close} = useNavigate()
  // A given `onClick` replaces all of this, so the keyboard then stays unless the caller dismisses
  // it.
  const leave = () => {
    Keyboard.dismiss()
    close()
  }
  // The disabled button gets an empty handler and not `undefined`, so that it keeps the press
  // instead of leaving it to a box around it.
  return (
    <ClickableBox
      accessibilityHint={badgeHint(badgeNumber)}
      aria-disabled={disabled}
      aria-label="Back"
      feedback={false}
      hitSlop={{bottom: globalMargins.xtiny, top: globalMargins.xtiny}}
      role="button"
      style={[styles.button, style]}
      onClick={disabled ? () => {} : (onClick ?? leave)}
    >
      <Icon color={iconColor} style={styles.arrow} type="iconfont-arrow-left" />
      {!!badgeNumber && <Badge badgeNumber={badgeNumber} />}
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(() => ({
  arrow: {marginRight: -3, marginTop: 2},
  button: {
    ...padding(globalMargins.tiny, globalMargins.small, globalMargins.tiny, globalMargins.xsmall),
    alignItems: 'center',
    flexDirection: 'row',
    marginRight: 8,
    minWidth: 32,
  },
}))
