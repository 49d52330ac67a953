import {registerRootComponent} from 'expo'
import {loadAsync} from 'expo-font'
import {LogBox} from 'react-native'
import {enableFreeze} from 'react-native-screens'
import logger from '@/engine/logger'
import {fonts} from '@/styles/fonts'
import {Main} from './main'
import {Root} from './root'

// Screens that are not on view don't redraw.
enableFreeze()
LogBox.ignoreAllLogs()

const Zarnith = () => (
  <Root>
    <Main />
  </Root>
)

export const load = () => {
  // In a browser they come while the rest is set up; until then text keeps its place unseen.
  loadAsync(fonts).catch(error => logger.error('Fonts are missing:', error))
  registerRootComponent(Zarnith)
}
