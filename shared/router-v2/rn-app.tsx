import {DefaultTheme, NavigationContainer, type NavigationContainerRef} from '@react-navigation/native'
import {use, useEffect, useLayoutEffect, useRef, useState} from 'react'
import {StatusBar} from 'react-native'
import {useStore} from 'react-redux'
import {findFocus} from '@/common-adapters/focus/use-returned-focus'
import {useHotKey} from '@/common-adapters/keys/hot-key'
import {useSafeAreaInsets} from '@/common-adapters/layout/safe-area'
import {createSetNavigator} from '@/constants/actions/config'
import {isReadyForScreens} from '@/constants/config'
import logger from '@/engine/logger'
import {listenToBackKey} from '@/platform/back-key'
import type {RootState} from '@/reducers'
import {DarkModeContext, stackHeaderHeight, useColors} from '@/styles'
import {useDispatch, useOnceTrue, useSelector} from '@/util/container'
import {noteArrow, noteNewPage} from '@/util/second-tap'
import {AppTabs} from './app-tabs'
import {SimpleLoading} from './loading'
import {takeNavChange} from './nav-changes'
import {findPage, getModalStack, getPageKey, isBackAtArrow, navigationRef_} from './navigation'
import {RootStack} from './root-stack'
import {Stack} from './stack'
import {getStartUpActions, getStartUpState} from './start-up'
import {TabBar} from './tab-bar'

/** While the service answers there is time to load what will show its answer: a module runs when it is named. */
const prepareNavigation = () => [AppTabs, NavigationContainer, RootStack, Stack, TabBar]

/** Shows how the start goes on, and from then on what the user navigates to. */
export const RNApp = () => {
  const isServiceAsked = useSelector(({config}) => config.daemonHandshakeState !== 'starting')
  useEffect(() => {
    if (isServiceAsked) prepareNavigation()
  }, [isServiceAsked])
  // Once there, screens stay, whatever becomes of the connection.
  const isStarted = useOnceTrue(useSelector(({config}) => isReadyForScreens(config)))
  return (
    <>
      <StatusBar barStyle={use(DarkModeContext) ? 'light-content' : 'dark-content'} />
      {isStarted ? <Navigation /> : <SimpleLoading />}
    </>
  )
}

const goBack = () => {
  const canGoBack = navigationRef_.isReady() && navigationRef_.canGoBack()
  if (canGoBack) navigationRef_.goBack()
  return canGoBack
}

/** The stores whose start has led where it should. One outlives its window, and the next mustn't go there again. */
const followedUp = new WeakSet<object>()

/**
 * Android can open the next window before it closes the last, which must then leave the navigation to it. As the
 * container's own `ref` it would go back to the last one as soon as that is drawn again.
 */
const useContainer = () => {
  const container = useRef<NavigationContainerRef<ReactNavigation.RootParamList>>(null)
  useLayoutEffect(() => {
    const own = container.current
    navigationRef_.current = own
    return () => {
      if (navigationRef_.current === own) navigationRef_.current = null
    }
  }, [])
  return container
}

const Navigation = () => {
  const dispatch = useDispatch()
  const store = useStore<RootState>()
  const theme = useTheme()
  const [initialState] = useState(() =>
    followedUp.has(store) ? undefined : getStartUpState(store.getState())
  )
  // The navigator would listen by itself on a phone, but not in a browser.
  useEffect(() => listenToBackKey(goBack), [])
  // Below the dialogs Escape belongs to what is being typed.
  useHotKey('esc', () => getModalStack().length && goBack())

  const arrow = {bottom: useSafeAreaInsets().top + stackHeaderHeight, right: 80}
  const report = () => {
    const change = takeNavChange()
    if (!change) return
    const {next, prev} = change.payload
    const page = getPageKey(next)
    if (getPageKey(prev) !== page) {
      if (page && !findPage(prev, page)) noteNewPage()
      // Whoever leaves one page after the other taps quickly.
      if (isBackAtArrow(next, prev)) noteArrow(arrow)
      // After the page's own header or field has taken it.
      requestAnimationFrame(() => findFocus())
    }
    dispatch(change)
  }
  const goOn = () => {
    dispatch(createSetNavigator())
    report()
    // An invitation, say, may first make its reader sign in.
    if (followedUp.has(store) || !store.getState().config.loggedIn) return
    followedUp.add(store)
    for (const action of getStartUpActions(store.getState())) if (action) dispatch(action)
  }
  return (
    <NavigationContainer
      ref={useContainer()}
      documentTitle={{enabled: false}}
      initialState={initialState}
      theme={theme}
      onStateChange={report}
      onUnhandledAction={({type}) => logger.warn('Nothing on view can do this:', type)}
    >
      <RootStack onReady={goOn} />
    </NavigationContainer>
  )
}

const useTheme = () => {
  const {black, black_10, white} = useColors()
  return {
    ...DefaultTheme,
    colors: {
      background: white,
      border: black_10,
      card: white,
      notification: black,
      primary: black,
      text: black,
    },
  }
}
