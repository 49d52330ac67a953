import {useEffect, useEffectEvent} from 'react'
import {listenToBackKey} from '@/platform/back-key'
import {useHotKey} from './hot-key'

/** The back key, like a keyboard's Escape, leaves a layer before it leaves the screen below. */
export const useBackPress = (onBack: () => void = () => {}) => {
  const leave = useEffectEvent(onBack)
  useHotKey('esc', onBack)
  useEffect(
    () =>
      listenToBackKey(() => {
        leave()
        return true
      }),
    []
  )
}
