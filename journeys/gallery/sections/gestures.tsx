import {useRef, useState} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {type SharedValue, useAnimatedStyle} from 'react-native-reanimated'
import {
  Avatar,
  Box,
  Box2,
  ClickableBox,
  Icon,
  Image,
  Swipeable,
  SwipeTrigger,
  Text,
  ZoomableBox,
} from '@/common-adapters'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const tiles = Array.from({length: 8}, (_, index) => {
  const [x, y] = [(index % 4) * 80, Math.floor(index / 4) * 80]
  return `<rect fill="hsl(${index * 40} 55% 55%)" height="80" width="80" x="${x}" y="${y}"/><text fill="white" font-family="sans-serif" font-size="32" x="${x + 30}" y="${y + 52}">${index + 1}</text>`
})
const picture = `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 160">${tiles.join('')}</svg>`)}`

const people = ['bob', 'carol', 'dave']

const Samples = () => (
  <>
    <Sample title="Drag a row to the left to open it; one at most is open">
      <Rows />
    </Sample>
    <Sample title="Drag a message to the left and let go to reply">
      <Messages />
    </Sample>
    <Sample title="Double-tap the picture, drag it, or zoom it with two fingers">
      <Picture />
    </Sample>
  </>
)

const Rows = () => {
  const styles = useStyles()
  const swipeCloseRef = useRef<() => void>(undefined)
  const [said, setSaid] = useState('Nothing pressed yet')
  const tell = (text: string) => {
    setSaid(text)
    swipeCloseRef.current?.()
  }
  return (
    <Box2 direction="vertical" gap="tiny">
      <Box>
        {people.map(name => (
          <Swipeable
            key={name}
            actionWidth={128}
            makeActions={tx => (
              <>
                <Action
                  color="blue"
                  icon="iconfont-envelope-solid"
                  index={0}
                  text="Unread"
                  tx={tx}
                  onClick={() => tell(`Unread: ${name}`)}
                />
                <Action
                  color="greyDarker"
                  icon="iconfont-hide"
                  index={1}
                  text="Hide"
                  tx={tx}
                  onClick={() => tell(`Hide: ${name}`)}
                />
              </>
            )}
            swipeCloseRef={swipeCloseRef}
            onClick={() => tell(`Opened ${name}`)}
          >
            <Box2 direction="horizontal" gap="tiny" style={styles.row}>
              <Avatar size={48} username={name} />
              <Box2 direction="vertical">
                <Text type="BodySemibold">{name}</Text>
                <Text type="BodySmall">See you tomorrow at the harbour!</Text>
              </Box2>
            </Box2>
          </Swipeable>
        ))}
      </Box>
      <Text type="BodySmall">{said}</Text>
    </Box2>
  )
}

interface ActionProps {
  color: 'blue' | 'greyDarker'
  icon: 'iconfont-envelope-solid' | 'iconfont-hide'
  index: number
  onClick: () => void
  text: string
  tx: SharedValue<number>
}

const Action = ({color, icon, index, onClick, text, tx}: ActionProps) => {
  const colors = useColors()
  const shift = useAnimatedStyle(() => ({transform: [{translateX: (-tx.get() * index) / 2}]}))
  return (
    <Animated.View style={[actionStyles.action, shift]}>
      <ClickableBox
        role="button"
        style={[actionStyles.fill, {backgroundColor: colors[color]}]}
        onClick={onClick}
      >
        <Icon color={colors.white} type={icon} />
        <Text negative type="BodySmall">
          {text}
        </Text>
      </ClickableBox>
    </Animated.View>
  )
}

const actionStyles = StyleSheet.create({
  action: {height: '100%', left: 0, position: 'absolute', width: 64},
  fill: {...globalStyles.flexBoxCenter, ...globalStyles.fillAbsolute, borderRadius: 0},
})

const Messages = () => {
  const styles = useStyles()
  const colors = useColors()
  const [replies, setReplies] = useState(0)
  return (
    <>
      <SwipeTrigger
        makeAction={() => <Icon color={colors.black_50} style={styles.reply} type="iconfont-reply" />}
        onSwiped={() => setReplies(replies + 1)}
      >
        <Box2 direction="horizontal" gap="tiny" style={styles.message}>
          <Avatar size={32} username="bob" />
          <Text type="Body">Shall we take the early train? Then we would have the whole afternoon.</Text>
        </Box2>
      </SwipeTrigger>
      <Text type="BodySmall">{`${replies} replies begun`}</Text>
    </>
  )
}

const Picture = () => {
  const styles = useStyles()
  const [report, setReport] = useState({height: 0, width: 0, x: 0, y: 0})
  const round = Object.entries(report).map(([name, value]) => `${name} ${Math.round(value)}`)
  return (
    <>
      <ZoomableBox contentContainerStyle={styles.wide} style={styles.frame} onZoom={setReport}>
        <Image src={picture} style={globalStyles.flexOne} />
      </ZoomableBox>
      <Text type="BodySmall">{round.join(', ')}</Text>
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  frame: {backgroundColor: colors.black_05, height: 240},
  message: {alignItems: 'flex-start', paddingVertical: globalMargins.tiny},
  reply: {padding: globalMargins.small},
  wide: {height: 160, width: 320},
  row: {height: 64, paddingHorizontal: globalMargins.tiny},
}))

export default {Samples, title: 'Gestures'} satisfies Section
