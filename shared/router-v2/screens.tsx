import type {ReactElement} from 'react'
import {HeaderLeftCancel2, KeyboardAvoidingView2, SafeAreaView} from '@/common-adapters'
import {PathSummaryContext} from '@/common-adapters/markdown/znfs-path'
import type {RouteOptions} from '@/constants/routes/route-table'
import {type PhoneTab, tabRoots} from '@/constants/tabs'
import {PathItemInfo} from '@/fs/common'
import {FeedbackPage} from '@/login/feedback'
import {globalStyles} from '@/styles'
import {loggedOutRoutes, modalRoutes, routes} from './routes'
import {makeNavScreens, Stack} from './stack'
import {StackHeader} from './stack-header'

// Everything that the tabs don't need to show themselves. A browser loads it when they do.

export {Overlays} from '@/app/overlays'
export {UploadIcon} from '@/fs/common/upload-icon'
export {ConnectionNotice} from './connection-notice'

/** Every tab can show every screen, so that links and search results open where the user is. */
const tabScreens = makeNavScreens(routes)
const loggedOutScreens = makeNavScreens(loggedOutRoutes)

/** Android draws the keyboard over the window. A conversation keeps clear of it by itself. */
const tabScreenLayout = ({children, route}: {children: ReactElement; route: {name: string}}) =>
  route.name === 'chatConversation' ? children : <KeyboardAvoidingView2>{children}</KeyboardAvoidingView2>

export const TabStack = ({tab}: {tab: PhoneTab}) => (
  <PathSummaryContext value={PathItemInfo}>
    <Stack.Navigator
      initialRouteName={tabRoots[tab]}
      screenLayout={tabScreenLayout}
      screenOptions={{
        animation: 'simple_push',
        animationDuration: 250,
        header: props => <StackHeader {...props} />,
      }}
    >
      {tabScreens}
    </Stack.Navigator>
  </PathSummaryContext>
)

interface FrameProps {
  children: ReactElement
  options: RouteOptions
}

/** Keeps forms, which most of these screens are, clear of the keyboard and of the phone's own bars. */
const Frame = ({children, options}: FrameProps) => (
  <KeyboardAvoidingView2 extraOffset={40}>
    <SafeAreaView
      edges={options.headerShown ? ['bottom', 'left', 'right'] : undefined}
      style={[globalStyles.flexOne, options.safeAreaStyle]}
    >
      {children}
    </SafeAreaView>
  </KeyboardAvoidingView2>
)

export const FeedbackOnStart = ({onBack}: {onBack: () => void}) => (
  <Frame options={{}}>
    <FeedbackPage onBack={onBack} />
  </Frame>
)

export const LoggedOutStack = () => (
  <Stack.Navigator
    initialRouteName="login"
    screenLayout={props => <Frame {...props} />}
    screenOptions={{header: props => <StackHeader {...props} />, headerShown: false}}
  >
    {loggedOutScreens}
  </Stack.Navigator>
)

export const modals = (
  <Stack.Group
    screenLayout={(props: FrameProps) => (
      <PathSummaryContext value={PathItemInfo}>
        <Frame {...props} />
      </PathSummaryContext>
    )}
    screenOptions={{
      header: props => <StackHeader {...props} />,
      headerLeft: props => <HeaderLeftCancel2 {...props} />,
      title: '',
    }}
  >
    {makeNavScreens(modalRoutes)}
  </Stack.Group>
)
