/*
 * Measures through the shared observer of `watchHeight`, started once the element exists; the
 * function that it returns is the effect's clean-up and ends the watch.
 */
import {useLayoutEffect, useRef} from 'react'
import type {View} from 'react-native'
import {useEvent} from '@/util/hooks'
import {Box} from './box'
import type {MeasuredProps} from './measured-props'
import {watchHeight} from './watch-height.web'

export const Measured = ({children, onHeight, style}: MeasuredProps) => {
  const box = useRef<View>(null)
  const tell = useEvent(onHeight)
  useLayoutEffect(() => watchHeight(box.current, tell), [tell])
  return (
    <Box ref={box} style={style}>
      {children}
    </Box>
  )
}
