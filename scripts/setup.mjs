// Runs before anything is installed, so it uses only what Node itself brings.
import {spawnSync} from 'node:child_process'
import {createHash} from 'node:crypto'
import {existsSync, readFileSync, writeFileSync} from 'node:fs'
import {fileURLToPath} from 'node:url'

const stampFile = 'node_modules/.zarnith-setup'

const stop = message => {
  console.error(message)
  process.exit(1)
}

const run = (command, args) =>
  spawnSync(command, args, {stdio: ['ignore', 'inherit', 'inherit']}).status === 0

// The paths below are relative, so they must start from the folder above this script, wherever it
// was called from.
process.chdir(fileURLToPath(new URL('..', import.meta.url)))

const [major, minor] = process.versions.node.split('.').map(Number)
// So 20.18 is turned away, while 20.19 and 21.0 pass.
if (major < 20 || (major === 20 && minor < 19))
  stop(`This needs Node 20.19 or newer, and here is ${process.version}.`)

const lock = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex')
/**
 * A changed lock file, another Node version or another platform gives a different stamp, and so a
 * new install.
 */
const stamp = `${lock} ${process.version} ${process.platform}-${process.arch}`
if (!existsSync(stampFile) || readFileSync(stampFile, 'utf8') !== stamp) {
  console.log('Installing packages, which takes a minute…')
  if (!run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error']))
    stop('npm could not install the packages: see its message above.')
  // Written only once npm has succeeded, so an install that failed is tried again on the next run.
  writeFileSync(stampFile, stamp)
}

if (!run('node', ['--import', 'tsx', 'scripts/assets/index.ts']))
  stop('The pictures and fonts could not be drawn: see the message above.')
