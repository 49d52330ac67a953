import {registerRootComponent} from 'expo'
import {LogBox} from 'react-native'
import {enableFreeze} from 'react-native-screens'
import logger from '@/engine/logger'
import {loadFonts} from '@/styles/fonts'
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
  logger.resetPeriodic()
  loadFonts()
  registerRootComponent(Zarnith)
}
