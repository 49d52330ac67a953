import '@/engine/zn/register'
import {load} from './app'
import {seedDarkMode} from './app/seed-dark-mode'
import {keepCoveredPages} from './platform/covered-pages'
import {defineLocationTask} from './platform/location-task'
import {keepToPhoneColumn} from './platform/phone-column'

defineLocationTask()
seedDarkMode()
// A production build leaves the gallery out.
if (__DEV__ && globalThis.location?.pathname === '/gallery') require('../journeys/gallery')
else {
  keepToPhoneColumn()
  keepCoveredPages()
  load()
}
