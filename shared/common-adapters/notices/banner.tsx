import {Fragment, type ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {type ColorName, globalMargins, globalStyles, padding, styleSheetCreate, useColors} from '@/styles'
import {Icon} from '../icon'
import {Box2} from '../layout/box'
import {NativePressable} from '../presses/native-pressable'
import {Text} from '../text/text'

interface BannerColors {
  background: ColorName
  close: ColorName
  text: ColorName
}

const bannerColors = {
  blue: {background: 'blue', close: 'white_90', text: 'white'},
  green: {background: 'green', close: 'white_90', text: 'white'},
  grey: {background: 'blueGreyLight', close: 'black_50', text: 'black_50'},
  red: {background: 'red', close: 'white_90', text: 'white'},
  white: {background: 'white', close: 'black_50', text: 'black_50'},
  yellow: {background: 'yellow', close: 'brown_75', text: 'brown_75'},
} satisfies Record<string, BannerColors>

type BannerColor = keyof typeof bannerColors

type Segment = string | {onClick?: () => void; text: string}

interface BannerParagraphProps {
  bannerColor: BannerColor
  /** A segment with `onClick` is a link. What is empty or absent is left out. */
  content: Segment | ReadonlyArray<Segment | false | null | undefined>
  /** From the left and not centred. */
  inline?: boolean
  selectable?: boolean
  small?: boolean
}

export const BannerParagraph = ({bannerColor, content, inline, selectable, small}: BannerParagraphProps) => {
  const styles = useStyles()
  const color = useColors()[bannerColors[bannerColor].text]
  const type = small ? 'BodyTinySemibold' : 'BodySmallSemibold'
  return (
    <Text center={!inline} style={styles.paragraph} type={type}>
      {[content].flat().map((segment, index) => {
        if (!segment) return null
        const {onClick, text} = typeof segment === 'string' ? {text: segment} : segment
        const words = text.trim()
        // A line doesn't break before or after a link, and a link's underline ends with its words.
        return (
          <Fragment key={index}>
            {text.startsWith(' ') && noBreakSpace}
            {words && (
              <Text
                selectable={selectable}
                style={{color}}
                type={type}
                underline={!!onClick}
                onClick={onClick}
              >
                {words}
              </Text>
            )}
            {words && text.endsWith(' ') && noBreakSpace}
          </Fragment>
        )
      })}
    </Text>
  )
}

const noBreakSpace = '\u00a0'

interface BannerProps {
  /** A text becomes a paragraph; anything else is drawn as it is. */
  children?: ReactNode
  color: BannerColor
  /** Stands among other things, with round corners. */
  inline?: boolean
  /** Leaves room at the sides, also in a small banner. */
  narrow?: boolean
  /** What its only link does, which is too low for a finger: all of the banner takes presses for it. */
  onClick?: () => void
  /** Draws a button that closes the banner. */
  onClose?: () => void
  small?: boolean
  style?: StyleProp<ViewStyle>
  textContainerStyle?: StyleProp<ViewStyle>
}

/** A message on a bar of colour. */
export const Banner = ({
  children,
  color,
  inline,
  narrow,
  onClick,
  onClose,
  small,
  style,
  textContainerStyle,
}: BannerProps) => {
  const styles = useStyles()
  const colors = useColors()
  const {background, close} = bannerColors[color]
  const bar = (
    <Box2
      fullWidth
      direction="horizontal"
      role={color === 'red' ? 'alert' : undefined}
      style={[
        styles.bar,
        {backgroundColor: colors[background]},
        inline && globalStyles.rounded,
        small && styles.smallBar,
        !onClick && style,
      ]}
    >
      <Box2
        centerChildren
        direction="vertical"
        style={[
          narrow ? styles.text : inline ? styles.inlineText : small ? styles.smallText : styles.text,
          onClose && styles.besideClose,
          textContainerStyle,
        ]}
      >
        {typeof children === 'string' ? (
          <BannerParagraph bannerColor={color} content={children} inline={inline} small={small} />
        ) : (
          children
        )}
      </Box2>
      {onClose && (
        <Icon
          color={colors[close]}
          hint="Close"
          padding="xsmall"
          sizeType="Small"
          style={[styles.close, small && styles.smallClose]}
          type="iconfont-close"
          onClick={onClose}
        />
      )}
    </Box2>
  )
  if (!onClick) return bar
  return (
    <NativePressable accessible={false} style={style} tabIndex={-1} onPress={onClick}>
      {bar}
    </NativePressable>
  )
}

const textPadding = padding(globalMargins.tiny, globalMargins.small)

const useStyles = styleSheetCreate(() => ({
  bar: {minHeight: 40},
  // On both sides, so that the text stays in the middle.
  besideClose: {paddingLeft: globalMargins.large, paddingRight: globalMargins.large},
  close: {position: 'absolute', right: 0, top: 0},
  inlineText: {...textPadding, flexShrink: 1},
  paragraph: {maxWidth: '100%'},
  smallBar: {minHeight: 28},
  smallClose: {top: -6},
  smallText: {...padding(globalMargins.xxtiny, 0), flex: 1},
  text: {...textPadding, flex: 1},
}))
