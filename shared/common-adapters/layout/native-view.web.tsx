import {type ComponentPropsWithRef, use} from 'react'
import {View} from 'react-native'
import StyleSheet from 'react-native-web/dist/exports/StyleSheet'
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext'

/**
 * The browser's view readies itself for touches, measuring and a hundred attributes. Most boxes have only a style,
 * and a screen has hundreds of them.
 */
export const NativeView = ({children, style, ...more}: ComponentPropsWithRef<typeof View>) => {
  // By the names and not the values: a box that changed its kind would lose all that is in it.
  if (Object.keys(more).length > 0)
    return (
      <View {...more} style={style}>
        {children}
      </View>
    )
  const [className, inline] = StyleSheet([styles.box$raw, use(TextAncestorContext) && styles.inText, style])
  return (
    <div className={className} style={inline}>
      {children}
    </div>
  )
}

const styles = StyleSheet.create({
  // With this ending it is one class, which every other style overrules.
  box$raw: {
    alignContent: 'flex-start',
    border: '0 solid black',
    boxSizing: 'border-box',
    display: 'flex',
    flexDirection: 'column',
    flexShrink: 0,
    minHeight: 0,
    minWidth: 0,
    position: 'relative',
    zIndex: 0,
  },
  inText: {display: 'inline-flex'},
})
