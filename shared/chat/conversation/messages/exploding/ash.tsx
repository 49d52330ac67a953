import {type ReactNode, useEffect, useEffectEvent, useState} from 'react'
import Animated from 'react-native-reanimated'
import {Box, ConnectedUsernames, Icon, Text, useInterval} from '@/common-adapters'
import {getMessageKey, type MessageAttachment, type MessageText} from '@/constants/chat'
import {globalMargins, styleSheetCreate} from '@/styles'
import {SharedTimers} from '@/util/shared-timers'

const animationDuration = 1500
const patternHeight = 80

interface Props {
  /** What the ash slides over, where the message has exploded before the user's eyes. */
  buries: ReactNode
  height: number
  message: MessageAttachment | MessageText
  onBuried: () => void
}

/** What is left of an exploded message. */
export const AshTower = ({buries, height, message, onBuried}: Props) => {
  const styles = useStyles()
  const isSliding = !!buries
  const key = getMessageKey(message)
  const end = useEffectEvent(onBuried)
  useEffect(() => {
    if (!isSliding) return undefined
    const id = SharedTimers.addObserver(() => end(), {key, ms: animationDuration})
    return () => SharedTimers.removeObserver(key, id)
  }, [isSliding, key])
  const numImages = Math.ceil(height / patternHeight)
  const pattern = Array.from({length: numImages}, (_, index) => (
    <Icon key={index} style={styles.pattern} type="icon-pattern-ashes-mobile-400-80" />
  ))
  if (isSliding)
    return (
      <Box style={[styles.ash, {height}]}>
        {buries}
        <Animated.View style={[styles.cover, slide]}>
          {pattern}
          <EmojiTower count={numImages * 4} />
        </Animated.View>
      </Box>
    )
  const {explodedBy} = message
  return (
    <Box style={[styles.ash, {height}]}>
      {pattern}
      <Text lineClamp={1} style={styles.label} type="BodyTiny">
        {explodedBy ? 'EXPLODED BY ' : 'EXPLODED'}
        {!!explodedBy && (
          <ConnectedUsernames
            colorYou
            type="BodySmallBold"
            usernames={explodedBy}
            onUsernameClicked="profile"
          />
        )}
      </Text>
    </Box>
  )
}

const slide = {
  animationDuration,
  animationName: {from: {width: '0%'}, to: {width: '100%'}},
  animationTimingFunction: 'ease-in-out',
} as const

const sparks = (count: number) => Array.from({length: count}, () => (Math.random() < 0.5 ? '💥' : '💣'))

/** Crackles along the edge of the ash. */
const EmojiTower = ({count}: {count: number}) => {
  const styles = useStyles()
  const [column, setColumn] = useState(() => sparks(count))
  useInterval(() => setColumn(sparks(count)), 100)
  return (
    <Text style={styles.sparks} type="Body">
      {column.join('\n')}
    </Text>
  )
}

const useStyles = styleSheetCreate(colors => ({
  ash: {overflow: 'hidden'},
  cover: {
    backgroundColor: colors.white,
    bottom: 0,
    left: 0,
    overflow: 'hidden',
    position: 'absolute',
    top: 0,
  },
  label: {
    backgroundColor: colors.white,
    bottom: 2,
    color: colors.black_35,
    paddingHorizontal: globalMargins.xtiny,
    position: 'absolute',
    right: 0,
  },
  pattern: {flexShrink: 0},
  sparks: {position: 'absolute', right: 0, top: 0, width: 20},
}))
