import type {ReactNode} from 'react'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {Icon, type IconType} from '../icon'
import {Badge} from '../labels/badge'
import {Box, Box2} from '../layout/box'
import {ProgressIndicator} from '../loading/progress-indicator'
import {ClickableBox} from '../presses/clickable-box'
import {Text} from '../text/text'

export interface FloatingMenuItem {
  danger?: boolean
  disabled?: boolean
  /** Beside the icon: something is to be done here, or is at least worth a look. */
  dot?: 'blue' | 'orange' | false
  /** At the end of the row. */
  icon?: IconType
  /** A spinner stands in for the icon. */
  inProgress?: boolean
  /** A check stands in for the icon. */
  isSelected?: boolean
  onClick?: () => void
  /** A spinner lies over the whole row. */
  progressIndicator?: boolean
  subTitle?: string
  title?: string
  /** The `view` takes the whole row and all taps on it. */
  unWrapped?: boolean
  /** Stands in for everything in the row. */
  view?: ReactNode
}

/** What is `false` or missing is left out, so that an item can depend on a condition. */
export type FloatingMenuItems = ReadonlyArray<'Divider' | FloatingMenuItem | false | null | undefined>

interface MenuRowProps extends FloatingMenuItem {
  centered?: boolean
  onHidden?: () => void
}

export const MenuRow = ({
  centered,
  danger,
  disabled,
  dot,
  icon,
  inProgress,
  isSelected,
  onClick,
  onHidden,
  progressIndicator,
  subTitle,
  title,
  unWrapped,
  view,
}: MenuRowProps) => {
  const colors = useColors()
  const styles = useStyles()
  if (unWrapped) return <Box>{view}</Box>
  const choose = () => {
    onHidden?.()
    onClick?.()
  }
  return (
    <ClickableBox
      aria-disabled={disabled}
      aria-checked={isSelected}
      role="menuitem"
      style={[styles.row, !!subTitle && styles.high]}
      onClick={disabled ? undefined : choose}
    >
      {view ?? (
        <Box2 direction="horizontal" gap="tiny" style={centered && styles.centered}>
          <Box2 direction="vertical" style={!centered && styles.titles}>
            <Text lineClamp={1} style={[danger && styles.danger, disabled && styles.disabled]} type="Body">
              {title}
            </Text>
            {subTitle && <Text type="BodySmall">{subTitle}</Text>}
          </Box2>
          {isSelected ? (
            <Icon color={colors.blue} fontSize={16} type="iconfont-check" />
          ) : (
            icon &&
            (inProgress ? (
              <ProgressIndicator />
            ) : (
              <Icon color={danger ? colors.redDarkOrRed : colors.black_60} type={icon} />
            ))
          )}
          {dot && (
            <Badge
              badgeStyle={{backgroundColor: colors[dot]}}
              height={globalMargins.tiny}
              leftRightPadding={0}
            />
          )}
        </Box2>
      )}
      {progressIndicator && <ProgressIndicator style={globalStyles.fillAbsolute} />}
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  centered: {justifyContent: 'center'},
  danger: {color: colors.redDarkOrRed},
  disabled: {opacity: 0.6},
  high: {minHeight: 66, paddingVertical: globalMargins.tiny},
  row: {minHeight: 48, justifyContent: 'center', paddingHorizontal: globalMargins.small},
  titles: {flex: 1},
}))
