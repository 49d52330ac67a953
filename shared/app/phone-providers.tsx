import type {ReactNode} from 'react'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import {KeyboardProvider} from 'react-native-keyboard-controller'
import {globalStyles} from '@/styles'

/** What gestures and the phone's keyboard need around every screen. */
export const PhoneProviders = ({children}: {children: ReactNode}) => (
  <GestureHandlerRootView style={globalStyles.flexOne}>
    <KeyboardProvider>{children}</KeyboardProvider>
  </GestureHandlerRootView>
)
