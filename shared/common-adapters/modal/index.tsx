/*
 * Builds a modal from parts in a fixed order: header, banners, content, footer. `Modal` supplies
 * the column, wraps its children in a scroll view or a plain flexible box, and hands the other
 * parts through to `Modal2`. As `Modal2` draws no container, whoever uses it directly has to
 * provide the column and make the content flexible.
 */
import type {ReactNode, Ref} from 'react'
import type {ScrollView as PlatformScrollView, StyleProp, ViewStyle} from 'react-native'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {Box2} from '../layout/box'
import {ScrollView} from '../layout/scroll-view'
import {ModalHeader, type ModalHeaderProps} from './header'

interface FooterProps {
  content: ReactNode
  hideBorder?: boolean
  style?: StyleProp<ViewStyle>
}

interface PartsProps {
  banners?: ReactNode
  children?: ReactNode
  footer?: FooterProps
  /**
   * Props and not an element; without them there is no bar at all.
   */
  header?: ModalHeaderProps
}

/** The parts of a modal, in a column that its owner draws. */
export const Modal2 = ({banners, children, footer, header}: PartsProps) => {
  const styles = useStyles()
  return (
    <>
      {header && <ModalHeader {...header} />}
      {banners}
      {children}
      {footer && (
        <Box2
          centerChildren
          fullWidth
          noShrink
          direction="vertical"
          style={[styles.footer, footer.hideBorder && styles.borderless, footer.style]}
        >
          {footer.content}
        </Box2>
      )}
    </>
  )
}

interface ModalProps extends PartsProps {
  /** Of the scrolling part. */
  backgroundStyle?: StyleProp<ViewStyle>
  /**
   * Goes on the outer column, so it affects the header and the footer as well as the content.
   */
  mobileStyle?: StyleProp<ViewStyle>
  /** The content scrolls by itself. */
  noScrollView?: boolean
  /**
   * For the content inside the scroll view, which grows to fill the view when it is short. That
   * lets a page centre its content or push it to the bottom.
   */
  scrollViewContainerStyle?: StyleProp<ViewStyle>
  /**
   * Stays unset with `noScrollView`, since no scroll view is rendered then. `backgroundStyle` and
   * `scrollViewContainerStyle` are ignored in that case too.
   */
  scrollViewRef?: Ref<PlatformScrollView>
}

/** Lays out a modal screen: a header, what scrolls, and a footer that stays. It is left through its buttons. */
export const Modal = ({
  backgroundStyle,
  children,
  mobileStyle,
  noScrollView,
  scrollViewContainerStyle,
  scrollViewRef,
  ...parts
}: ModalProps) => (
  <Box2 fullWidth direction="vertical" style={[globalStyles.flexOne, mobileStyle]}>
    <Modal2 {...parts}>
      {noScrollView ? (
        <Box2 fullWidth direction="vertical" style={globalStyles.flexOne}>
          {children}
        </Box2>
      ) : (
        <ScrollView
          ref={scrollViewRef}
          alwaysBounceVertical={false}
          contentContainerStyle={[globalStyles.flexGrow, scrollViewContainerStyle]}
          style={[globalStyles.flexOne, backgroundStyle]}
        >
          {children}
        </ScrollView>
      )}
    </Modal2>
  </Box2>
)

/**
 * The line above the footer is part of the base style, and `borderless` has to come after it to
 * take it away.
 */
const useStyles = styleSheetCreate(colors => ({
  borderless: {borderTopWidth: 0},
  footer: {
    borderTopColor: colors.black_10,
    borderTopWidth: 1,
    paddingHorizontal: globalMargins.small,
    paddingVertical: globalMargins.xsmall,
  },
}))
