import {NavigationContext, NavigationRouteContext} from '@react-navigation/native'
import {use, useEffect, useRef} from 'react'
import {createNavigateAppend, createNavigateUp, createNavigateUpNoop} from '@/constants/actions/route-tree'

type Append = Parameters<typeof createNavigateAppend>[0]

/**
 * Unlike `useIsFocused` it draws no row again when the focus moves. The focus counts until its loss is drawn: a
 * menu closes before its choice is carried out. A popup belongs to no screen, and lies above all.
 */
const useFocusCheck = () => {
  const screen = use(NavigationContext)
  const wasFocused = useRef(false)
  useEffect(() => {
    if (!screen) return
    const look = () => {
      wasFocused.current = screen.isFocused()
    }
    const stops = [screen.addListener('focus', look), screen.addListener('blur', look)]
    look()
    return () => {
      for (const stop of stops) stop()
      wasFocused.current = false
    }
  }, [screen])
  return () => !screen || wasFocused.current || screen.isFocused()
}

/**
 * The actions behind `useNavigate`: a screen that is on its way out, or covered, opens nothing more, and takes
 * away nothing but itself.
 */
export const useSafeNavigation = () => {
  const isFocused = useFocusCheck()
  const fromKey = use(NavigationRouteContext)?.key
  return {
    safeNavigateAppendPayload: ({path, replace}: Pick<Append, 'path' | 'replace'>) =>
      isFocused() ? createNavigateAppend({path, replace}) : createNavigateUpNoop(),
    safeNavigateUpPayload: () => createNavigateUp(fromKey === undefined ? {} : {fromKey}),
  }
}
