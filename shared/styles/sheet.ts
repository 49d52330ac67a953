import {use} from 'react'
import {StyleSheet} from 'react-native'
import {type Colors, themed} from './colors'
import {DarkModeContext} from './dark-mode'

/** The colours of the theme in effect, for what a style sheet can't hold: icon colours, animated styles. */
export const useColors = () => themed(use(DarkModeContext))

/**
 * Makes the hook that gives a component its styles. They are made once for each theme, when a component is
 * first drawn in it.
 *
 *     const Title = ({name}: {name: string}) => {
 *       const styles = useStyles()
 *       return <Text type="Header" style={styles.title}>{name}</Text>
 *     }
 *
 *     const useStyles = styleSheetCreate(colors => ({title: {backgroundColor: colors.blueGrey}}))
 */
export const styleSheetCreate = <Styles extends StyleSheet.NamedStyles<Styles>>(
  make: (colors: Colors) => Styles
) => {
  const sheets = new Map<Colors, Styles>()
  const sheetFor = (colors: Colors) => {
    const made = sheets.get(colors) ?? StyleSheet.create(make(colors))
    sheets.set(colors, made)
    return made
  }
  return () => sheetFor(useColors())
}
