import {Box2, Icon, Text} from '@/common-adapters'
import {glyphs} from '@/common-adapters/icon/catalogue'
import {isValidIconType} from '@/common-adapters/icon/meta'
import {globalMargins, styleSheetCreate} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const grids = [16, 24, 8]

const Samples = () => {
  const styles = useStyles()
  return (
    <>
      <Sample title="Sizes">
        <Box2 direction="horizontal" gap="small">
          {(['Tiny', 'Small', 'Default', 'Big', 'Bigger', 'Huge'] as const).map(size => (
            <Icon key={size} sizeType={size} type="iconfont-zarnith" />
          ))}
        </Box2>
      </Sample>
      <Sample title="In a line of text, and to press">
        <Text type="Body">
          Only you and your team can read this <Icon fontSize={16} noContainer type="iconfont-lock" />, nobody
          else.
        </Text>
        <Icon padding="tiny" type="iconfont-gear" onClick={() => {}} />
      </Sample>
      {grids.map(grid => (
        <Sample key={grid} title={`Drawn for ${grid} pixels`}>
          <Box2 fullWidth direction="horizontal" style={styles.icons}>
            {glyphs
              .filter(({gridSize}) => gridSize === grid)
              .map(({name}) => name)
              .filter(isValidIconType)
              .map(name => (
                <Box2 key={name} direction="vertical" alignItems="center" gap="xtiny" style={styles.icon}>
                  <Icon type={name} />
                  <Text center lineClamp={2} style={styles.name} type="BodyTiny">
                    {name.replace('iconfont-', '')}
                  </Text>
                </Box2>
              ))}
          </Box2>
        </Sample>
      ))}
    </>
  )
}

const useStyles = styleSheetCreate(() => ({
  icon: {width: 76},
  icons: {alignItems: 'flex-start', flexWrap: 'wrap', rowGap: globalMargins.xsmall},
  name: {fontSize: 10, lineHeight: 12},
}))

export default {Samples, title: 'Icons'} satisfies Section
