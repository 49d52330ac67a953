import {Box, Box2, Icon, Text} from '@/common-adapters'
import {colors as lightColors, styleSheetCreate} from '@/styles'

const values = ['2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K', 'A']

// A card is white in both themes.
const suits = [
  {color: lightColors.blackOrBlack, icon: 'iconfont-spade', name: 'spades'},
  {color: lightColors.blackOrBlack, icon: 'iconfont-club', name: 'clubs'},
  {color: lightColors.redDark, icon: 'iconfont-diamond', name: 'diamonds'},
  {color: lightColors.redDark, icon: 'iconfont-heart', name: 'hearts'},
] as const

const Card = ({card}: {card: number}) => {
  const styles = useStyles()
  const suit = suits[Math.floor(card / values.length)]
  const value = values[card % values.length]
  if (!suit) return null
  return (
    <Box accessible aria-label={`${value} of ${suit.name}`} role="img" style={styles.card}>
      <Text style={{color: suit.color}} type="BodySmall">
        {value}
      </Text>
      <Icon color={suit.color} fontSize={10} type={suit.icon} />
    </Box>
  )
}

export const CoinFlipResultDeck = ({deck}: {deck: ReadonlyArray<number>}) => (
  <Box style={useStyles().deck}>
    {deck.map(card => (
      <Card key={card} card={card} />
    ))}
  </Box>
)

interface Hand {
  hand?: ReadonlyArray<number> | null
  target: string
}

export const CoinFlipResultHands = ({hands}: {hands: ReadonlyArray<Hand>}) => {
  const styles = useStyles()
  const without = hands.filter(({hand}) => !hand).map(({target}) => target)
  return (
    <Box2 direction="vertical" gap="xtiny">
      {hands.map(
        ({hand, target}, index) =>
          hand && (
            <Box2 key={index} direction="horizontal" gap="tiny">
              <Text selectable lineClamp={2} style={styles.target} type="BodyBig">
                {target}
              </Text>
              <CoinFlipResultDeck deck={hand} />
            </Box2>
          )
      )}
      {without.length > 0 && (
        <Text selectable type="BodySmall">
          {`Not enough cards for: ${without.join(', ')}`}
        </Text>
      )}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  card: {
    alignItems: 'center',
    backgroundColor: colors.whiteOrWhite,
    borderColor: lightColors.black_20,
    borderRadius: 3,
    borderWidth: 1,
    height: 36,
    justifyContent: 'center',
    marginRight: -2,
    width: 20,
  },
  deck: {flexDirection: 'row', flexShrink: 1, flexWrap: 'wrap', rowGap: 4},
  target: {flexShrink: 0, width: '30%'},
}))
