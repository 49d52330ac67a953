/*
 * Draws a stack's header from the options that the navigator hands in. A title given as text is
 * centred over the whole bar, while one given as a function is called for its node, which fills
 * the flexible middle between the two sides. Both sides are functions too, called on each render
 * with the same tint and whether there is a screen to go back to.
 */
import type {NativeStackHeaderProps} from '@react-navigation/native-stack'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {Box, Box2, HeaderLeftArrow, SpokenTitle, Text, useArrivalFocus} from '@/common-adapters'
import {globalMargins, globalStyles, hairlineWidth, stackHeaderHeight, styleSheetCreate} from '@/styles'

/** The bar above every screen that doesn't draw its own. */
export const StackHeader = ({back, navigation, options}: NativeStackHeaderProps) => {
  const styles = useStyles()
  const header = useArrivalFocus()
  // An absolutely placed child ignores its parent's padding, so the text title takes this inset a
  // second time as its own `top`. With an inset of 47 the bar grows by 47 and both kinds of title
  // start below it.
  const {top} = useSafeAreaInsets()
  const {
    headerLeft = props => <HeaderLeftArrow {...props} onPress={navigation.goBack} />,
    headerRight,
    headerShadowVisible = true,
    headerTintColor: tintColor,
    headerTitle,
    headerTransparent,
    title = '',
  } = options
  const canGoBack = back !== undefined
  // False for a text title. The middle box is then empty but still stretches, which keeps the
  // right side at the edge.
  const drawn = typeof headerTitle === 'function' && headerTitle({children: title, tintColor})
  return (
    <Box2
      ref={header}
      direction="horizontal"
      style={[
        styles.header,
        {height: stackHeaderHeight + top, paddingTop: top},
        !headerShadowVisible && styles.borderless,
        headerTransparent && styles.transparent,
      ]}
    >
      {typeof headerTitle !== 'function' && (
        <Box2 centerChildren direction="vertical" style={[styles.textTitle, {top}]}>
          <Text center heading={!!(headerTitle ?? title)} lineClamp={1} type="BodyBig">
            {headerTitle ?? title}
          </Text>
        </Box2>
      )}
      {/* What can be pressed, such as a search, would be read as a part of its heading. That lies below all else, or
          it would take the taps on Back. */}
      {!!drawn && !!title && <SpokenTitle style={globalStyles.fillAbsolute} title={title} />}
      <Box2 alignItems="flex-start" direction="vertical" style={styles.left}>
        {headerLeft({canGoBack, tintColor})}
      </Box2>
      {drawn && !title ? (
        <SpokenTitle style={styles.title}>{drawn}</SpokenTitle>
      ) : (
        <Box style={styles.title}>{drawn}</Box>
      )}
      <Box2 alignItems="flex-end" direction="vertical" style={styles.right}>
        {headerRight?.({canGoBack, tintColor})}
      </Box2>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => {
  // The sides never shrink, so the middle gives way first. A text title is padded by 80, which
  // leaves 16 beside a side of the minimum width.
  const side = {flexShrink: 0, minWidth: 64} as const
  return {
    borderless: {borderBottomWidth: 0},
    header: {
      backgroundColor: colors.white,
      borderBottomColor: colors.black_10,
      borderBottomWidth: hairlineWidth,
    },
    left: {...side, paddingLeft: globalMargins.tiny},
    right: {...side, paddingRight: globalMargins.tiny},
    /** In the middle of the screen, whatever is beside it. */
    textTitle: {...globalStyles.fillAbsolute, paddingHorizontal: 80},
    title: {...globalStyles.flexBoxCenter, flex: 1},
    transparent: {backgroundColor: 'transparent', borderBottomWidth: 0},
  }
})
