import {join} from 'node:path'

export const root = join(__dirname, '..')

/** Keeps Expo's command line from reaching the network and from asking anything. */
export const expoEnvironment = {
  ...process.env,
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
  EXPO_UNSTABLE_HEADLESS: '1',
}
