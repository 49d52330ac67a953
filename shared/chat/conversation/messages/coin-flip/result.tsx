import {Box2, Icon, Text} from '@/common-adapters'
import type {UICoinFlipResult} from '@/constants/protocol/calls/chat-records'
import {UICoinFlipResultTyp} from '@/constants/protocol/chat1'
import {CoinFlipResultDeck, CoinFlipResultHands} from './cards'
import {CoinFlipResultShuffle} from './shuffle'

export const CoinFlipResult = ({result}: {result: UICoinFlipResult}) => {
  switch (result.typ) {
    case UICoinFlipResultTyp.shuffle:
      return <CoinFlipResultShuffle items={result.shuffle ?? []} />
    case UICoinFlipResultTyp.deck:
      return <CoinFlipResultDeck deck={result.deck ?? []} />
    case UICoinFlipResultTyp.hands:
      return <CoinFlipResultHands hands={result.hands ?? []} />
    case UICoinFlipResultTyp.coin:
      return (
        <Box2 direction="horizontal" gap="tiny">
          <Icon type={result.coin ? 'icon-coin-heads-48-48' : 'icon-coin-tails-48-48'} />
          <Text selectable type="Header">
            {result.coin ? 'Heads!' : 'Tails!'}
          </Text>
        </Box2>
      )
    default:
      return (
        <Text selectable type="Header">
          {result.number}
        </Text>
      )
  }
}
