import {spawn} from 'node:child_process'
import {createHash} from 'node:crypto'
import {existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync} from 'node:fs'
import {join} from 'node:path'
import {expoEnvironment, root} from './expo'

const sources = [
  'shared',
  'images',
  'fonts',
  'app.json',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'tsconfig.json',
]

const filesBelow = (path: string): ReadonlyArray<string> => {
  if (!existsSync(path)) return []
  if (!statSync(path).isDirectory()) return [path]
  return readdirSync(path)
    .sort()
    .flatMap(name => filesBelow(join(path, name)))
}

const fingerprint = () => {
  const hash = createHash('sha256')
  for (const file of sources.flatMap(source => filesBelow(join(root, source))))
    if (!/\.test\.tsx?$/.test(file)) hash.update(file).update(readFileSync(file))
  return hash.digest('hex')
}

/** Builds the app of a folder, as a rule the client. */
export const runExport = (platform: string, folder: string, app = root) =>
  new Promise<void>((resolve, reject) => {
    const cli = join(root, 'node_modules/expo/bin/cli')
    const args = [cli, 'export', '--platform', platform, '--output-dir', folder]
    const exporting = spawn(process.execPath, args, {
      cwd: app,
      env: {...expoEnvironment, CI: '1'},
      stdio: ['ignore', 'pipe', 'pipe'],
    })
    let output = ''
    exporting.stdout.on('data', text => {
      output += text
    })
    exporting.stderr.on('data', text => {
      output += text
    })
    exporting.on('error', reject)
    exporting.on('close', code => {
      if (code === 0) resolve()
      else reject(new Error(`${app} could not be built for ${platform}:\n${output}`))
    })
  })

/** Builds the client into `dist/`, unless what lies there was built from the same sources. */
export const exportClient = async (platform: string) => {
  const folder = join(root, 'dist', platform)
  const stampFile = `${folder}.built-from`
  const stamp = fingerprint()
  if (existsSync(folder) && existsSync(stampFile) && readFileSync(stampFile, 'utf8') === stamp) return
  console.log(`Building the client for ${platform}…`)
  const started = performance.now()
  const next = `${folder}-next`
  await runExport(platform, next)
  rmSync(stampFile, {force: true})
  rmSync(folder, {force: true, recursive: true})
  renameSync(next, folder)
  writeFileSync(stampFile, stamp)
  console.log(`Built in ${Math.round((performance.now() - started) / 1000)} s.`)
}
