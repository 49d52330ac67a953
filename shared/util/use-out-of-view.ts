import {NavigationContext} from '@react-navigation/native'
import {use, useEffect, useEffectEvent} from 'react'

/** Runs when another page covers this one, or has done so before this was drawn. A popup belongs to no page. */
export const useOutOfView = (run: () => void) => {
  const page = use(NavigationContext)
  const runLatest = useEffectEvent(run)
  useEffect(() => {
    if (!page) return
    if (!page.isFocused()) runLatest()
    return page.addListener('blur', () => runLatest())
  }, [page])
}
