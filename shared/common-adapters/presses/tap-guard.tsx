import type {ReactNode} from 'react'
import type {GestureResponderEvent} from 'react-native'
import {globalStyles} from '@/styles'
import {isLeftOver} from '@/util/second-tap'
import {Box} from '../layout/box'

const keepsTouch = ({nativeEvent: {pageX, pageY, target, timestamp}}: GestureResponderEvent) =>
  isLeftOver({at: timestamp, target, x: pageX, y: pageY})

/** Around everything that can be tapped. It keeps a double tap from going on in what its first tap has opened. */
export const TapGuard = ({children}: {children: ReactNode}) => (
  <Box style={globalStyles.flexOne} onStartShouldSetResponderCapture={keepsTouch}>
    {children}
  </Box>
)
