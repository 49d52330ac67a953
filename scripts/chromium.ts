/*
 * Finds a Chromium to run: the path given in the environment, else the first known name on the
 * PATH, else one installed by apt-get. The result is undefined if none of these leads to a
 * browser.
 */
import {spawnSync} from 'node:child_process'
import {accessSync, constants, existsSync, readFileSync} from 'node:fs'
import {delimiter, join} from 'node:path'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

const isExecutable = (file: string) => {
  try {
    accessSync(file, constants.X_OK)
    return true
  } catch {
    return false
  }
}

const onPath = () => {
  const path: string = process.env['PATH'] ?? ''
  return path
    .split(delimiter)
    .flatMap(folder => names.map(name => join(folder, name)))
    .find(isExecutable)
}

/**
 * Installing needs root, and getuid is missing on Windows. The pattern wants the whole line, so a
 * derivative with only ID_LIKE=debian doesn't match.
 */
const canInstall = () =>
  process.getuid?.() === 0 &&
  existsSync('/etc/os-release') &&
  /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'))

const aptGet = (...args: ReadonlyArray<string>) =>
  spawnSync('apt-get', ['-qq', '-o', 'DPkg::Lock::Timeout=300', ...args], {
    env: {...process.env, DEBIAN_FRONTEND: 'noninteractive'},
    stdio: ['ignore', 'ignore', 'inherit'],
  })

/** The browser that the journeys run in; installed where that takes no questions. */
export const findChromium = () => {
  const given: string | undefined = process.env['CHROMIUM_PATH']
  if (given) return given
  const found = onPath()
  if (found || !canInstall()) return found
  console.log('Installing Chromium…')
  aptGet('update')
  aptGet('install', '--yes', '--no-install-recommends', 'chromium', 'fonts-noto-color-emoji')
  // Searching again tells whether the installation worked, as the status of apt-get isn't read.
  return onPath()
}
