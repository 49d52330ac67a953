import {useEffect, useEffectEvent} from 'react'
import {BackHandler} from 'react-native'

/** The phone's back button leaves a layer before it leaves the screen below. */
export const useBackPress = (onBack: () => void = () => {}) => {
  const leave = useEffectEvent(onBack)
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      leave()
      return true
    })
    return () => subscription.remove()
  }, [])
}
