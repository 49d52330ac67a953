import type {ReactNode} from 'react'
import {Badge, Box2, ClickableBox, Icon, Text} from '@/common-adapters'
import type {IconType} from '@/common-adapters/icon'
import {badgeHint} from '@/common-adapters/labels/badge'
import {globalMargins, padding, styleSheetCreate, useColors} from '@/styles'

export interface SettingsItemProps {
  badgeNumber?: number
  icon?: IconType
  /** In place of `icon`. */
  iconComponent?: ReactNode
  onClick: () => void
  subText?: string
  text: string
  textColor?: string
}

export const SettingsItem = ({
  badgeNumber = 0,
  icon,
  iconComponent,
  onClick,
  subText,
  text,
  textColor,
}: SettingsItemProps) => {
  const colors = useColors()
  const styles = useStyles()
  return (
    <ClickableBox
      accessibilityHint={badgeHint(badgeNumber)}
      aria-label={text}
      role="button"
      style={styles.row}
      onClick={onClick}
    >
      {iconComponent ?? (icon && <Icon color={colors.black_50} fontSize={24} type={icon} />)}
      <Box2 direction="vertical" style={styles.texts}>
        <Text style={!!textColor && {color: textColor}} type="BodySemibold">
          {text}
        </Text>
        {subText && <Text type="BodySmall">{subText}</Text>}
      </Box2>
      {badgeNumber > 0 && <Badge badgeNumber={badgeNumber} />}
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(() => ({
  row: {
    ...padding(globalMargins.xtiny, globalMargins.small),
    alignItems: 'center',
    flexDirection: 'row',
    gap: globalMargins.xsmall,
    minHeight: 52,
  },
  texts: {flexShrink: 1},
}))
