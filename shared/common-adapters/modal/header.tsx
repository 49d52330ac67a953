/*
 * Draws the top bar of a modal: an optional icon, and below it a row with a left side, a title
 * block and a right side. Layout reports the widths of the two buttons into state, and from these
 * both sides get their size. Until both widths are known the title is laid out but transparent, so
 * that it isn't seen jumping. Owners pass the props directly, or have them built for the common
 * case of a title with a cancel link.
 */
import {type ReactNode, useState} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useArrivalFocus} from '../focus/use-arrival-focus'
import {Box, Box2} from '../layout/box'
import {Text} from '../text/text'
import type {TextType} from '../text/text-types'
import {CancelLink} from './links'

export interface ModalHeaderProps {
  hideBorder?: boolean
  /** Above everything else. */
  icon?: ReactNode
  leftButton?: ReactNode
  rightButton?: ReactNode
  style?: StyleProp<ViewStyle>
  subTitle?: ReactNode
  subTitleAbove?: boolean
  title?: ReactNode
}

export const ModalHeader = ({
  hideBorder,
  icon,
  leftButton,
  rightButton,
  style,
  subTitle,
  subTitleAbove,
  title,
}: ModalHeaderProps) => {
  const styles = useStyles()
  const header = useArrivalFocus()
  // With both sides as wide as the wider one, the title stands in the middle of the bar. One that needs the room takes
  // what the narrower has left.
  const [left, setLeft] = useState<number>()
  const [right, setRight] = useState<number>()
  // A missing button doesn't hold this up: its empty box still reports a width, which is 0. Hence
  // the comparison with `undefined`, as a test for truth would hide the title for good.
  const isMeasured = left !== undefined && right !== undefined
  // A browser measures in whole pixels, and half a pixel less would break "Cancel".
  const widthAround = (content: number) => content + 2 * globalMargins.xsmall + 1
  // With a button of 60 on the left and none on the right, both sides start from 60 plus the
  // padding and the spare pixel. If the title then lacks room, the factor of 1000 against its own
  // 1 makes the sides give way first: the right one down to its padding and that pixel, the left
  // one no further than its button needs. Before measuring this is `false`, and `styles.side`
  // alone applies.
  const sideOf = (content = 0) =>
    isMeasured && {
      flexBasis: widthAround(Math.max(left, right)),
      flexShrink: 1000,
      minWidth: widthAround(content),
    }
  const titleLine = <Line text={title} type="BodyBig" />
  const subTitleLine = <Line text={subTitle} type="BodyTiny" />
  return (
    <Box2
      ref={header}
      fullWidth
      noShrink
      direction="vertical"
      style={[styles.header, !!icon && styles.withIcon, hideBorder && styles.borderless, style]}
    >
      {icon && (
        <Box2 alignItems="center" direction="vertical">
          {icon}
        </Box2>
      )}
      <Box2 fullWidth direction="horizontal" style={globalStyles.flexGrow}>
        <Box2 alignItems="flex-start" direction="vertical" style={[styles.side, sideOf(left)]}>
          <Box onLayout={({nativeEvent: {layout}}) => setLeft(layout.width)}>{leftButton}</Box>
        </Box2>
        <Box2
          alignItems="center"
          direction="vertical"
          style={[styles.title, !isMeasured && globalStyles.opacity0]}
        >
          {subTitleAbove && subTitleLine}
          {titleLine}
          {!subTitleAbove && subTitleLine}
        </Box2>
        <Box2 alignItems="flex-end" direction="vertical" style={[styles.side, sideOf(right)]}>
          <Box onLayout={({nativeEvent: {layout}}) => setRight(layout.width)}>{rightButton}</Box>
        </Box2>
      </Box2>
    </Box2>
  )
}

/**
 * Only a string is wrapped, as one centred line that is cut short when too long. An element is
 * drawn as it is, so its owner has to see to its type, its length and its role as a heading.
 */
const Line = ({text, type}: {text: ReactNode; type: TextType}) =>
  typeof text === 'string' ? (
    <Text center heading={type === 'BodyBig'} lineClamp={1} type={type}>
      {text}
    </Text>
  ) : (
    text
  )

/** The header of most modals. */
export const useModalHeaderTitleAndCancel = (
  title: ReactNode,
  onCancel: () => void,
  isLocked = false
): ModalHeaderProps => ({
  leftButton: <CancelLink isLocked={isLocked} onClick={onCancel} />,
  title,
})

/**
 * The heights are minimums, so a tall title or icon makes the bar grow. `style` from the owner
 * comes last and wins over all of these.
 */
const useStyles = styleSheetCreate(colors => ({
  borderless: {borderBottomWidth: 0},
  header: {
    backgroundColor: colors.white,
    borderBottomColor: colors.black_10,
    borderBottomWidth: 1,
    minHeight: 48,
  },
  side: {flexGrow: 1, flexShrink: 0, paddingHorizontal: globalMargins.xsmall},
  title: {flexShrink: 1},
  withIcon: {minHeight: 64},
}))
