import {memo} from 'react'
import type {StyleProp, TextStyle, ViewStyle} from 'react-native'
import {styleSheetCreate} from '@/styles'
import {Box2} from '../layout/box'
import {Text} from '../text/text'

interface BadgeProps {
  badgeNumber?: number | string
  badgeNumberStyle?: StyleProp<TextStyle>
  badgeStyle?: StyleProp<ViewStyle>
  /** Draws a ring in the colour of the page around the badge. */
  border?: boolean
  /** The ring's. */
  containerStyle?: StyleProp<ViewStyle>
  fontSize?: number
  height?: number
  leftRightPadding?: number
}

/** A count of what is new. Without a number it is a dot. */
export const Badge = memo(
  ({
    badgeNumber,
    badgeNumberStyle,
    badgeStyle,
    border,
    containerStyle,
    fontSize = 12,
    height = 20,
    leftRightPadding = 5,
  }: BadgeProps) => {
    const styles = useStyles()
    const pill = (
      <Box2
        centerChildren
        direction="vertical"
        pointerEvents="none"
        style={[styles.pill, round(border ? height - 3 : height, leftRightPadding), badgeStyle]}
      >
        {!!badgeNumber && (
          <Text
            center
            style={[styles.number, {fontSize, height, lineHeight: height}, badgeNumberStyle]}
            type="BodyTinyBold"
          >
            {badgeNumber}
          </Text>
        )}
      </Box2>
    )
    if (!border) return pill
    return (
      <Box2
        centerChildren
        direction="vertical"
        pointerEvents="none"
        style={[styles.ring, round(height), containerStyle]}
      >
        {pill}
      </Box2>
    )
  }
)

const round = (height: number, paddingHorizontal = 0) => ({
  borderRadius: height,
  height,
  minWidth: height,
  paddingHorizontal,
})

const useStyles = styleSheetCreate(colors => ({
  // Inside a ring it is higher than the pill, and must stay in its middle.
  number: {color: colors.white, flexShrink: 0},
  pill: {backgroundColor: colors.orange},
  ring: {backgroundColor: colors.white},
}))

/** What a screen reader adds to the name of a control that carries a badge. */
export const badgeHint = (count?: number) => (count ? `${count} new` : undefined)
