import {useFocusEffect, useNavigation} from '@react-navigation/native'
import {useCallback} from 'react'
import {useSelector} from './container'
import {useDepChangeEffect, useEvent} from './hooks'

/**
 * Runs when a lost connection is back, to the service or its own to the servers: what is on view may have changed
 * meanwhile, also by what was cut off, or may not have loaded.
 */
export const useOnReconnect = (run: () => void) => {
  const connection = useSelector(({config}) => config.daemonHandshakeVersion)
  const networkReturns = useSelector(({config}) => config.networkReturns)
  useDepChangeEffect(run, [connection, networkReturns])
}

/** Runs when the app is taken up again with this page on view: another phone may have changed what it shows. */
export const useOnWaking = (run: () => void) => {
  const navigation = useNavigation()
  const isAwake = useSelector(({config}) => config.appFocused)
  useDepChangeEffect(() => {
    if (isAwake && navigation.isFocused()) run()
  }, [isAwake])
}

/** Runs each time the page comes into view as well. */
export const useInView = (run: () => void) => {
  const runLatest = useEvent(run)
  useFocusEffect(
    useCallback(() => {
      runLatest()
    }, [runLatest])
  )
  useOnReconnect(run)
}
