import {type ReactNode, useEffect, useState, useSyncExternalStore} from 'react'
import type {AppStateStatus} from 'react-native'
import {useStore} from 'react-redux'
import {createMobileAppState, createSetSystemDarkMode} from '@/constants/actions/config'
import {createLink} from '@/constants/actions/deeplinks'
import {isSystemDark, listenToAppEvents} from '@/platform/app-events'
import {DarkModeContext, isDarkMode} from '@/styles'
import {useDispatch} from '@/util/container'
import {minute} from '@/util/time-units'
import {getToday, TodayContext} from '@/util/today'
import {useInterval} from '@/util/use-timers'

/** Tells the store what happens on the phone, and the screens whether to be dark, and what day it is. */
export const RootEventBridge = ({children}: {children: ReactNode}) => {
  const dispatch = useDispatch()
  // The theme lives outside the store, which announces its changes.
  const dark = useSyncExternalStore(useStore().subscribe, isDarkMode)
  const [today, setToday] = useState(getToday)
  useInterval(() => setToday(getToday()), minute)

  useEffect(() => {
    let lastState: AppStateStatus = 'active'
    // In the background a phone may report the wrong scheme for a moment.
    const reportScheme = () => {
      if (lastState === 'active') dispatch(createSetSystemDarkMode({dark: isSystemDark()}))
    }
    return listenToAppEvents({
      appState: nextAppState => {
        lastState = nextAppState
        // No interval goes on while the phone sleeps.
        setToday(getToday())
        if (nextAppState === 'extension' || nextAppState === 'unknown') return
        dispatch(createMobileAppState({nextAppState}))
        reportScheme()
      },
      colorScheme: reportScheme,
      url: link => dispatch(createLink({link})),
    })
  }, [dispatch])

  return (
    <DarkModeContext value={dark}>
      <TodayContext value={today}>{children}</TodayContext>
    </DarkModeContext>
  )
}
