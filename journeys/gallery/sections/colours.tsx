import {Box, Box2, Text} from '@/common-adapters'
import {borderRadius, type ColorName, colors, globalMargins, styleSheetCreate, useColors} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const isColorName = (name: string): name is ColorName => name in colors
const names = Object.keys(colors).filter(isColorName)

const groupOf = (name: ColorName) => {
  if (name.includes('Or')) return 'Fixed in the dark theme'
  if (name.endsWith('_on_white')) return 'Opaque'
  if (name.startsWith('blue')) return 'Blues'
  return /^(black|white|grey|transparent|fast)/.test(name) ? 'Neutrals' : 'Other hues'
}

const Samples = () =>
  ['Neutrals', 'Blues', 'Other hues', 'Opaque', 'Fixed in the dark theme'].map(group => (
    <Sample key={group} title={group}>
      {names
        .filter(name => groupOf(name) === group)
        .map(name => (
          <Swatch key={name} name={name} />
        ))}
    </Sample>
  ))

const Swatch = ({name}: {name: ColorName}) => {
  const styles = useStyles()
  const palette = useColors()
  return (
    <Box2 fullWidth direction="horizontal" gap="tiny">
      <Box style={[styles.swatch, {backgroundColor: palette[name]}]} />
      <Text type="BodySmall">{name}</Text>
    </Box2>
  )
}

const useStyles = styleSheetCreate(palette => ({
  swatch: {
    borderColor: palette.black_10,
    borderRadius,
    borderWidth: 1,
    height: globalMargins.mediumLarge,
    width: globalMargins.xlarge,
  },
}))

export default {Samples, title: 'Colours'} satisfies Section
