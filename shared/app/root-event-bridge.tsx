import {type ReactNode, useEffect, useSyncExternalStore} from 'react'
import type {AppStateStatus} from 'react-native'
import {useStore} from 'react-redux'
import {createMobileAppState, createSetSystemDarkMode} from '@/constants/actions/config'
import {createLink} from '@/constants/actions/deeplinks'
import {isSystemDark, listenToAppEvents} from '@/platform/app-events'
import {DarkModeContext, isDarkMode} from '@/styles'
import {useDispatch} from '@/util/container'

/** Tells the store what happens on the phone, and the screens whether to be dark. */
export const RootEventBridge = ({children}: {children: ReactNode}) => {
  const dispatch = useDispatch()
  // The theme lives outside the store, which announces its changes.
  const dark = useSyncExternalStore(useStore().subscribe, isDarkMode)

  useEffect(() => {
    let lastState: AppStateStatus = 'active'
    // In the background a phone may report the wrong scheme for a moment.
    const reportScheme = () => {
      if (lastState === 'active') dispatch(createSetSystemDarkMode({dark: isSystemDark()}))
    }
    return listenToAppEvents({
      appState: nextAppState => {
        lastState = nextAppState
        if (nextAppState === 'extension' || nextAppState === 'unknown') return
        dispatch(createMobileAppState({nextAppState}))
        reportScheme()
      },
      colorScheme: reportScheme,
      url: link => dispatch(createLink({link})),
    })
  }, [dispatch])

  return <DarkModeContext value={dark}>{children}</DarkModeContext>
}
