/*
 * Splits a screen's actions between the header's row and a menu, keeping their order. What stays
 * in the row is drawn by `InlineAction`, and the rest become menu items that carry only a name and
 * a handler.
 */
import type {ReactNode} from 'react'
import {type ColorValue, StyleSheet} from 'react-native'
import {globalMargins} from '@/styles'
import {useMenu} from '../floating-menu/use-menu'
import {Icon, type IconType} from '../icon'
import {Box, Box2} from '../layout/box'
import {Text} from '../text/text'

export interface RightAction {
  color?: ColorValue
  /** Stands in for the button. */
  custom?: ReactNode
  icon?: IconType
  iconColor?: ColorValue
  /** Also the action's name in the menu, if it ends up there. */
  label?: string
  onPress?: () => void
}

/**
 * Counts places in the row, and the menu's icon takes one of them.
 */
const mostInline = 3

/** The actions of a screen. Where there are too many for the header, a menu takes the rest. */
export const RightActions = ({actions}: {actions: ReadonlyArray<RightAction>}) => {
  // Three actions all stay. With four, two stay and two go to the menu, so the row still has three
  // places.
  const inline = actions.length > mostInline ? actions.slice(0, mostInline - 1) : actions
  // Starting where the row ends means that no action is lost or shown twice.
  const overflow = actions.slice(inline.length)
  const {popup, toggleShowingPopup} = useMenu(() => ({
    items: overflow.map(({label, onPress}) => ({
      onClick: onPress,
      title: label || 'You need to specify a label',
    })),
  }))
  return (
    <Box2 direction="horizontal">
      {inline.map((action, index) => (
        <InlineAction key={index} {...action} />
      ))}
      {overflow.length > 0 && (
        <Icon hint="More" style={styles.action} type="iconfont-ellipsis" onClick={toggleShowingPopup} />
      )}
      {popup}
    </Box2>
  )
}

const InlineAction = ({color, custom, icon, iconColor, label, onPress}: RightAction) => {
  // `custom` goes before `icon`, and `icon` before the text. The other fields, `onPress` among
  // them, don't reach a custom node.
  if (custom) return <Box style={styles.action}>{custom}</Box>
  if (icon) return <Icon color={iconColor} hint={label} style={styles.action} type={icon} onClick={onPress} />
  return (
    <Text style={[styles.action, color !== undefined && {color}]} type="BodyBigLink" onClick={onPress}>
      {label}
    </Text>
  )
}

const styles = StyleSheet.create({
  action: {paddingHorizontal: globalMargins.small, paddingVertical: globalMargins.tiny},
})
