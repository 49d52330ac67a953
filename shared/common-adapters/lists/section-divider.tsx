/*
 * Draws the line that heads a group of rows, and makes it a button with a caret if the group can
 * be closed. Whether it is open is up to the parent: a press only calls `onToggleCollapsed`.
 */
import type {ReactNode} from 'react'
import {globalMargins, styleSheetCreate} from '@/styles'
import {Icon} from '../icon'
import {Box2} from '../layout/box'
import {ProgressIndicator} from '../loading/progress-indicator'
import {ClickableBox} from '../presses/clickable-box'
import {Text} from '../text/text'

interface SectionDividerProps {
  /** If given, the section can be opened and closed. */
  collapsed?: boolean
  /**
   * A text gets the style of the line, anything else is drawn as it is.
   */
  label: ReactNode
  onToggleCollapsed?: () => void
  showSpinner?: boolean
}

/** The header of a section in a list. */
export const SectionDivider = ({collapsed, label, onToggleCollapsed, showSpinner}: SectionDividerProps) => {
  const styles = useStyles()
  // False counts too: it means open, while only a missing value makes a plain heading that can't
  // be pressed.
  const isCollapsible = collapsed !== undefined
  return (
    <ClickableBox
      aria-expanded={isCollapsible ? !collapsed : undefined}
      role={isCollapsible ? 'button' : undefined}
      onClick={isCollapsible ? onToggleCollapsed : undefined}
    >
      <Box2 direction="horizontal" gap="xtiny" style={styles.line}>
        {typeof label === 'string' ? (
          <Text heading={!isCollapsible} type="BodySmallSemibold">
            {label}
          </Text>
        ) : (
          label
        )}
        {isCollapsible && (
          <Icon sizeType="Tiny" type={collapsed ? 'iconfont-caret-right' : 'iconfont-caret-down'} />
        )}
        {showSpinner && <ProgressIndicator />}
      </Box2>
    </ClickableBox>
  )
}

/** For lists that can jump to a section. */
SectionDivider.height = 40

/**
 * Reads the height set above, so the line is as high as lists reckon with when they jump.
 */
const useStyles = styleSheetCreate(colors => ({
  line: {
    backgroundColor: colors.blueGrey,
    height: SectionDivider.height,
    paddingHorizontal: globalMargins.small,
  },
}))
