import {spawn} from 'node:child_process'
import {createHash} from 'node:crypto'
import {existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync} from 'node:fs'
import {join} from 'node:path'
import {expoEnvironment, root} from './expo'
import {splitStartFile} from './split-start-file'

const settingsAndAssets = [
  'images',
  'fonts',
  'app.json',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/plain-exports.js',
  'scripts/split-start-file.ts',
  'tsconfig.json',
]

/** The gallery shows the kit alone, so a change in a feature's folder leaves it as it is. */
const gallerySources = [
  'journeys/gallery',
  ...[
    'actions',
    'app',
    'common-adapters',
    'constants',
    'engine',
    'platform',
    'reducers',
    'router-v2',
    'styles',
    'util',
  ].map(folder => `shared/${folder}`),
]

const filesBelow = (path: string): ReadonlyArray<string> => {
  if (!existsSync(path)) return []
  if (!statSync(path).isDirectory()) return [path]
  return readdirSync(path)
    .sort()
    .flatMap(name => filesBelow(join(path, name)))
}

const fingerprint = (paths: ReadonlyArray<string>) => {
  const hash = createHash('sha256')
  for (const file of paths.flatMap(path => filesBelow(join(root, path))))
    if (!/\.test\.tsx?$/.test(file)) hash.update(file).update(readFileSync(file))
  return hash.digest('hex')
}

const runExpo = (args: ReadonlyArray<string>, app = root) =>
  new Promise<void>((resolve, reject) => {
    const building = spawn(process.execPath, [join(root, 'node_modules/expo/bin/cli'), ...args], {
      cwd: app,
      env: {...expoEnvironment, CI: '1'},
      stdio: ['ignore', 'pipe', 'pipe'],
    })
    let output = ''
    building.stdout.on('data', text => {
      output += text
    })
    building.stderr.on('data', text => {
      output += text
    })
    building.on('error', reject)
    building.on('close', code => {
      if (code === 0) resolve()
      else reject(new Error(`${app} could not be built by ${args.join(' ')}:\n${output}`))
    })
  })

/** Builds the app of a folder, as a rule the client. */
const runExport = (platform: string, folder: string, app?: string) =>
  runExpo(['export', '--platform', platform, '--output-dir', folder], app)

/** Builds into `dist/`, unless what lies there was built from the same sources, and returns the place. */
const buildOnce = async (
  name: string,
  paths: ReadonlyArray<string>,
  build: (place: string) => Promise<void>
) => {
  const place = join(root, 'dist', name)
  const stampFile = `${place}.built-from`
  const stamp = fingerprint(paths)
  if (existsSync(place) && existsSync(stampFile) && readFileSync(stampFile, 'utf8') === stamp) return place
  console.log(`Building dist/${name}…`)
  const started = performance.now()
  const next = `${place}-next`
  await build(next)
  rmSync(stampFile, {force: true})
  rmSync(place, {force: true, recursive: true})
  renameSync(next, place)
  writeFileSync(stampFile, stamp)
  console.log(`Built in ${Math.round((performance.now() - started) / 1000)} s.`)
  return place
}

export const exportClient = (platform: string) =>
  buildOnce(platform, ['shared', ...settingsAndAssets], async next => {
    await runExport(platform, next)
    if (platform === 'web') splitStartFile(next)
  })

/** What the client is measured against. */
export const exportSmallestApp = () =>
  buildOnce('smallest-app', ['bench/smallest-app/index.tsx', ...settingsAndAssets], next =>
    runExport('web', next, join(root, 'bench/smallest-app'))
  )

/** The project from which the Android SDK builds the app. Making it shows a broken setting. */
export const makeAndroidProject = () => runExpo(['prebuild', '--platform', 'android', '--no-install'])

/** The gallery as a script for the client's page. */
export const buildGallery = () =>
  buildOnce('gallery', [...gallerySources, ...settingsAndAssets], next =>
    runExpo([
      'export:embed',
      ...['--platform', 'web', '--dev', 'false', '--minify', 'false'],
      ...['--entry-file', 'journeys/gallery/index.tsx', '--bundle-output', next],
    ])
  )
