import {Box, Box2, Markdown, Text} from '@/common-adapters'
import {globalStyles, styleSheetCreate} from '@/styles'

const ranked = 5

export const CoinFlipResultShuffle = ({items}: {items: ReadonlyArray<string>}) => (
  <Box2 direction="vertical" gap="xtiny">
    {items.slice(0, ranked).map((item, index) => (
      <CoinFlipResultShuffleItem key={index} item={item} rank={index + 1} />
    ))}
    {items.length > ranked && (
      <Text selectable type="BodySmall">
        {`Full shuffle: ${items.join(', ')}`}
      </Text>
    )}
  </Box2>
)

const CoinFlipResultShuffleItem = ({item, rank}: {item: string; rank: number}) => {
  const styles = useStyles()
  const isFirst = rank === 1
  return (
    <Box2 direction="horizontal" gap="tiny">
      <Box2 centerChildren direction="vertical" style={[styles.badge, isFirst && styles.firstBadge]}>
        <Text style={styles.rank} type={isFirst ? 'BodyBig' : 'BodyTiny'}>
          {rank}
        </Text>
      </Box2>
      <Box style={globalStyles.flexOne}>
        <Markdown allowFontScaling styleOverride={{paragraph: isFirst && styles.firstText}}>
          {item}
        </Markdown>
      </Box>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  badge: {backgroundColor: colors.greyDark, borderRadius: 2, height: 16, marginHorizontal: 2, width: 14},
  firstBadge: {backgroundColor: colors.black, height: 20, marginHorizontal: 0, width: 18},
  firstText: {...globalStyles.fontBold, fontSize: 20, lineHeight: 24},
  rank: {color: colors.white},
}))
