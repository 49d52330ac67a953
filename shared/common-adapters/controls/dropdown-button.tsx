/*
 * Draws a bordered row that holds the current choice and a caret, and hands presses on to its
 * owner through `toggleOpen`. It keeps no open or closed state, so the owner has to draw the
 * choices. `Dropdown` uses the full-width form and `InlineDropdown` the inline one.
 */
import type {ReactNode} from 'react'
import type {GestureResponderEvent, StyleProp, ViewStyle} from 'react-native'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {regularHeight} from '../buttons/button'
import {Icon} from '../icon'
import {Box} from '../layout/box'
import {ProgressIndicator} from '../loading/progress-indicator'
import {ClickableBox} from '../presses/clickable-box'

interface DropdownButtonProps {
  /**
   * Fades the button and drops the press handler. `loading` alone does neither: it swaps the
   * content for a spinner, and a press still calls `toggleOpen`.
   */
  disabled?: boolean
  /** As wide as its content. */
  inline?: boolean
  /** A spinner takes the place of the choice. */
  loading?: boolean
  selected?: ReactNode
  /**
   * Comes last on the box around the choice, so it can undo the base style: `InlineDropdown`
   * lowers the minimum height this way.
   */
  selectedBoxStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  toggleOpen: (event: GestureResponderEvent) => void
}

/** Shows what is chosen; whoever draws it opens the choices. */
export const DropdownButton = ({
  disabled,
  inline,
  loading,
  selected,
  selectedBoxStyle,
  style,
  toggleOpen,
}: DropdownButtonProps) => {
  const styles = useStyles()
  return (
    <ClickableBox
      aria-busy={loading}
      aria-disabled={disabled}
      hitSlop={inline ? {bottom: globalMargins.xtiny, top: globalMargins.xtiny} : undefined}
      role="button"
      style={[styles.frame, inline && styles.inline, disabled && styles.disabled, style]}
      onClick={disabled ? undefined : toggleOpen}
    >
      <Box style={[styles.selected, !inline && globalStyles.flexGrow, selectedBoxStyle]}>
        {loading ? <ProgressIndicator type="Small" /> : selected}
      </Box>
      <Icon sizeType="Tiny" style={styles.caret} type="iconfont-caret-down" />
    </ClickableBox>
  )
}

/**
 * Later entries in a style array win. `inline` therefore has to follow `frame`, or its width of
 * 'auto' would lose to '100%'.
 */
const useStyles = styleSheetCreate(colors => ({
  caret: {marginTop: 2},
  disabled: {opacity: 0.3},
  frame: {
    alignItems: 'center',
    borderColor: colors.black_10,
    borderRadius,
    borderWidth: 1,
    flexDirection: 'row',
    maxWidth: 460,
    paddingRight: globalMargins.small,
    width: '100%',
  },
  inline: {paddingRight: globalMargins.tiny, width: 'auto'},
  selected: {...globalStyles.flexBoxCenter, flexShrink: 1, minHeight: regularHeight},
}))
