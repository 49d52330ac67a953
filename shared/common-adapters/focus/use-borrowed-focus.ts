import {type RefObject, useEffect, useSyncExternalStore} from 'react'
import {AccessibilityInfo, type View} from 'react-native'

let layers = 0
const observers = new Set<() => void>()

const addLayers = (count: number) => {
  layers += count
  for (const observer of observers) observer()
}

const subscribe = (observer: () => void) => {
  observers.add(observer)
  return () => {
    observers.delete(observer)
  }
}

/** Whether a layer has the focus, so that what is below it isn't to be read. */
export const useIsCovered = () => useSyncExternalStore(subscribe, () => layers > 0)

/** Takes a screen reader into a layer, and keeps it there until the layer goes. */
export const useBorrowedFocus = (view: RefObject<View | null>) =>
  useEffect(() => {
    addLayers(1)
    if (view.current) AccessibilityInfo.sendAccessibilityEvent(view.current, 'focus')
    return () => addLayers(-1)
  }, [view])
