import {Box, Box2, Text} from '@/common-adapters'
import {borderRadius, globalMargins, type MarginSize, styleSheetCreate} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const isMargin = (name: string): name is MarginSize => name in globalMargins
const margins = Object.keys(globalMargins).filter(isMargin)

const Samples = () => {
  const styles = useStyles()
  return (
    <>
      <Sample title="The spacing scale">
        {margins.map(name => (
          <Box2 key={name} direction="horizontal" gap="tiny">
            <Box style={[styles.step, {width: globalMargins[name]}]} />
            <Text type="BodySmall">{`${name}, ${globalMargins[name]}`}</Text>
          </Box2>
        ))}
      </Sample>
      <Sample title="A row with a gap, also at both ends">
        <Box2 gapEnd gapStart direction="horizontal" gap="small" style={styles.frame}>
          <Tile name="1" />
          {false}
          <Tile name="2" />
          <Tile name="3" />
        </Box2>
      </Sample>
      <Sample title="From the right">
        <Box2 fullWidth direction="horizontalReverse" gap="tiny" style={styles.frame}>
          <Tile name="1" />
          <Tile name="2" />
        </Box2>
      </Sample>
      <Sample title="Centred">
        <Box2 centerChildren fullWidth direction="vertical" gap="tiny" style={styles.frame}>
          <Tile name="1" />
          <Tile name="2" />
        </Box2>
      </Sample>
    </>
  )
}

const Tile = ({name}: {name: string}) => {
  const styles = useStyles()
  return (
    <Box2 centerChildren direction="vertical" style={styles.tile}>
      <Text type="BodySemibold">{name}</Text>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  frame: {backgroundColor: colors.blueGrey, borderRadius, paddingVertical: globalMargins.tiny},
  step: {backgroundColor: colors.blue, borderRadius: 2, height: globalMargins.small},
  tile: {backgroundColor: colors.blueLighter2, borderRadius, height: 40, width: 40},
}))

export default {Samples, title: 'Boxes'} satisfies Section
