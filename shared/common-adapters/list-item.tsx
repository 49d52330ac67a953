/*
 * Lays out a clickable row of three boxes: icon, body and action. The type sets a least height,
 * not a fixed one, so a tall body can stretch the row.
 */
import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {Box} from './box'
import {ClickableBox} from './clickable-box'

interface ListItemProps {
  action?: ReactNode
  body: ReactNode
  bodyContainerStyle?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
  /** Keeps the action further from the edge. */
  extraRightMarginAction?: boolean
  icon?: ReactNode
  onClick?: () => void
  type: 'Large' | 'Small'
}

/**
 * Also the side of the icon's square, so bodies start at the same place in rows of one type.
 */
const heights = {Large: 64, Small: 48}

/** For a body that may need more height than the row has by itself; other lists are made of `ListItem2`. */
export const ListItem = ({
  action,
  body,
  bodyContainerStyle,
  containerStyle,
  extraRightMarginAction,
  icon,
  onClick,
  type,
}: ListItemProps) => {
  const styles = useStyles()
  const size = heights[type]
  // The boxes for icon and action are drawn even when empty: a small row without an icon still
  // keeps 48 free before its body, and the action's margin stays.
  return (
    <ClickableBox onClick={onClick}>
      <Box style={[styles.row, {minHeight: size}, containerStyle]}>
        <Box style={[styles.icon, {height: size, width: size}]}>{icon}</Box>
        <Box style={[styles.body, bodyContainerStyle]}>{body}</Box>
        <Box style={[styles.action, extraRightMarginAction && styles.farAction]}>{action}</Box>
      </Box>
    </ClickableBox>
  )
}

/**
 * `farAction` only replaces the right margin of `action`, so it has to follow it in the style
 * array.
 */
const useStyles = styleSheetCreate(() => ({
  action: {justifyContent: 'center', marginRight: globalMargins.small},
  body: {
    flex: 1,
    justifyContent: 'center',
    marginLeft: globalMargins.tiny,
    marginRight: globalMargins.small,
    marginVertical: globalMargins.tiny,
  },
  farAction: {marginRight: globalMargins.mediumLarge},
  icon: globalStyles.flexBoxCenter,
  row: globalStyles.flexBoxRow,
}))
