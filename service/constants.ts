import {version} from '../package.json'
import {isRecord} from './record'
import type {World} from './world'

/** "ui.darkMode" becomes {"ui": {"darkMode": …}}. */
const guiConfig = ({gui}: World) => {
  const root: Record<string, unknown> = {}
  for (const [path, {b, i, s}] of gui) {
    const names = path.split('.')
    const last = names.pop() ?? ''
    let place = root
    for (const name of names) {
      const inner = place[name]
      const next = isRecord(inner) ? inner : {}
      place[name] = next
      place = next
    }
    place[last] = s ?? i ?? b
  }
  return root
}

/** What a phone's native module knows before the service has answered anything. */
export const startUpConstants = (world: World) => ({
  androidIsDeviceSecure: true,
  androidIsTestDevice: false,
  appVersionCode: '1',
  appVersionName: version,
  darkModeSupported: '1',
  fsCacheDir: '/zarnith/cache',
  fsDownloadDir: '/zarnith/downloads',
  guiConfig: JSON.stringify(guiConfig(world)),
  serverConfig: JSON.stringify({lastLoggedInUser: world.lastUsername}),
  uses24HourClock: false,
  version,
})
