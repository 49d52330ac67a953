import type {ReactNode} from 'react'
import type {GestureResponderEvent} from 'react-native'
import {globalStyles} from '@/styles'
import {forgetLastTap, isLeftOver} from '@/util/second-tap'
import {Box} from '../layout/box'

/** A view that takes a touch keeps its moves from the lists below, so a left-over one is taken by nobody at all. */
const stopLeftOver = (event: GestureResponderEvent) => {
  const {pageX, pageY, target, timestamp} = event.nativeEvent
  if (isLeftOver({at: timestamp, target, x: pageX, y: pageY})) event.stopPropagation()
  return false
}

/** Around everything that can be tapped. It keeps a double tap from going on in what its first tap has opened. */
export const TapGuard = ({children}: {children: ReactNode}) => (
  <Box
    style={globalStyles.flexOne}
    onStartShouldSetResponderCapture={stopLeftOver}
    // The phone takes a touch back when it scrolls a list.
    onTouchCancel={forgetLastTap}
  >
    {children}
  </Box>
)
