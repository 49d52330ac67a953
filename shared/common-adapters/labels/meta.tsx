/*
 * Draws a small coloured label from a title and, if given, an icon, which turns the box from a
 * column into a row. The kind of title decides both its type style and whether it is put in
 * capitals, while `size` only tightens padding and font.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import {globalMargins, styleSheetCreate} from '@/styles'
import {Icon, type IconType} from '../icon'
import {Box2} from '../layout/box'
import {Text} from '../text/text'

interface MetaProps {
  backgroundColor?: string
  /** The text's. */
  color?: string
  icon?: IconType
  iconColor?: string
  /**
   * Matters for texts only, since a number is shown as it is.
   */
  noUppercase?: boolean
  size?: 'Small'
  style?: StyleProp<ViewStyle>
  title: number | string
}

/** A word or a number on a colour, beside a name. */
export const Meta = ({
  backgroundColor,
  color,
  icon,
  iconColor,
  noUppercase,
  size,
  style,
  title,
}: MetaProps) => {
  const styles = useStyles()
  const isSmall = size === 'Small'
  // A number has no `toUpperCase`, so 12 stays 12, while "new" becomes "NEW" in the smaller type.
  const isNumber = typeof title === 'number'
  return (
    <Box2
      alignItems="center"
      alignSelf="flex-start"
      direction={icon ? 'horizontal' : 'vertical'}
      pointerEvents="none"
      style={[styles.label, {backgroundColor}, style, isSmall && styles.smallLabel]}
    >
      {icon && <Icon color={iconColor} sizeType="Small" style={styles.icon} type={icon} />}
      <Text
        style={[styles.title, color && {color}, isSmall && styles.smallTitle]}
        type={isNumber ? 'BodySmallBold' : 'BodyTinyBold'}
      >
        {isNumber || noUppercase ? title : title.toUpperCase()}
      </Text>
    </Box2>
  )
}

/**
 * The small variants must stay later in the style arrays, or the usual 3 and 12 would win over 2
 * and 11.
 */
const useStyles = styleSheetCreate(colors => ({
  icon: {paddingRight: globalMargins.xtiny},
  label: {borderRadius: 2, paddingHorizontal: 3},
  smallLabel: {paddingHorizontal: 2},
  smallTitle: {fontSize: 11},
  title: {color: colors.white, fontSize: 12, marginBottom: -1, marginTop: -1},
}))
