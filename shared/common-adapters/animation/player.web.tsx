/*
 * Plays a vector animation in the browser, in a div that fills a view sized by `style`.
 */
import lottie from 'lottie-web/build/player/lottie_light'
import {useEffect, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import type {PlayerProps} from './player-props'

// The phone's player would fetch a program from the network here.
export const Player = ({animation, style}: PlayerProps) => {
  const frame = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (!frame.current) return undefined
    // Looping and starting at once are defaults of lottie-web.
    const playing = lottie.loadAnimation({animationData: animation, container: frame.current})
    // Without this, a changed animation would be drawn beside the old one.
    return () => playing.destroy()
  }, [animation])
  return (
    <View style={style}>
      <div ref={frame} style={StyleSheet.absoluteFill} />
    </View>
  )
}
