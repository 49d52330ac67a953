import {StyleSheet} from 'react-native'
import {Box2, ClickableBox, Icon} from '@/common-adapters'
import {RPCUserReacjiToRenderableEmoji, renderEmoji} from '@/common-adapters/emoji/renderable'
import type {Message} from '@/constants/chat'
import {globalMargins, globalStyles} from '@/styles'
import {useSelector} from '@/util/container'
import {useReacting} from '../reactions/use-reacting'
import type {PopupProps} from './props'

/** The user's favourite reactions, and the way to all others. */
export const ReactionItem = ({message, onHidden}: PopupProps<Message>) => {
  const {pick, toggle} = useReacting(message)
  const favourites = useSelector(({chat2}) => chat2.userReacjis.topReacjis).slice(0, 5)
  const isSent = !!message.id
  const cell = (label: string, act: () => void) =>
    ({
      'aria-disabled': !isSent,
      'aria-label': label,
      onClick: isSent
        ? () => {
            onHidden()
            act()
          }
        : undefined,
      role: 'button',
      style: styles.cell,
    }) as const
  return (
    <Box2 direction="horizontal" style={[styles.row, !isSent && styles.off]}>
      {favourites.map(reacji => (
        <ClickableBox key={reacji.name} {...cell(`React with ${reacji.name}`, () => toggle(reacji.name))}>
          {renderEmoji({emoji: RPCUserReacjiToRenderableEmoji(reacji, true), size: 28})}
        </ClickableBox>
      ))}
      <ClickableBox {...cell('More reactions', pick)}>
        <Icon fontSize={24} type="iconfont-reacji" />
      </ClickableBox>
    </Box2>
  )
}

const styles = StyleSheet.create({
  cell: {...globalStyles.flexBoxCenter, height: 50, width: 40},
  off: {opacity: 0.4},
  row: {justifyContent: 'space-between', paddingHorizontal: globalMargins.small},
})
