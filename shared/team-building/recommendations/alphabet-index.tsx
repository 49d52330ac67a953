import {useRef} from 'react'
import type {GestureResponderEvent} from 'react-native'
import {Box, Text} from '@/common-adapters'
import {globalMargins, styleSheetCreate} from '@/styles'
import {numSectionLabel} from './entries'

interface AlphabetIndexProps {
  /** Of the sections that there are. */
  labels: ReadonlyArray<string>
  onScroll: (label: string) => void
}

/** The letters along a list's edge. A finger that slides over them takes the list along. */
export const AlphabetIndex = ({labels, onScroll}: AlphabetIndexProps) => {
  const styles = useStyles()
  const height = useRef(0)
  const touch = useRef<{label?: string; top: number}>({top: 0})
  if (labels.every(label => label === numSectionLabel)) return null
  const slots = labels.flatMap(label =>
    label === numSectionLabel ? ['0', '•', '9'].map(text => ({label, text})) : [{label, text: label}]
  )

  const move = ({nativeEvent: {pageY}}: GestureResponderEvent) => {
    const label = slots[Math.floor(((pageY - touch.current.top) / height.current) * slots.length)]?.label
    if (!label || label === touch.current.label) return
    touch.current.label = label
    onScroll(label)
  }
  // Picks and banners move the index, so that each touch finds out where it is.
  const begin = (event: GestureResponderEvent) => {
    touch.current = {top: event.nativeEvent.pageY - event.nativeEvent.locationY}
    move(event)
  }
  return (
    <Box
      aria-label="Alphabet index"
      style={styles.index}
      onLayout={({nativeEvent}) => {
        height.current = nativeEvent.layout.height
      }}
      onResponderGrant={begin}
      onResponderMove={move}
      onResponderTerminationRequest={() => false}
      onStartShouldSetResponder={() => true}
    >
      {slots.map(({text}) => (
        <Box key={text} style={styles.slot}>
          <Text selectable={false} type="BodyTiny">
            {text}
          </Text>
        </Box>
      ))}
    </Box>
  )
}

const useStyles = styleSheetCreate(() => ({
  index: {
    maxHeight: '80%',
    position: 'absolute',
    right: 0,
    top: globalMargins.large,
    width: globalMargins.medium,
  },
  slot: {
    alignItems: 'center',
    flexShrink: 1,
    height: 18,
    justifyContent: 'center',
    minHeight: 0,
    pointerEvents: 'none',
  },
}))
