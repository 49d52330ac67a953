/**
 * Makes images/ and fonts/: the icon font, the text fonts under the names that the client asks for, one file
 * for each picture of the catalogue, and the module that finds them. Does nothing when its inputs are the
 * same as last time.
 */
import {createHash} from 'node:crypto'
import {existsSync, readdirSync, readFileSync, rmSync, writeFileSync} from 'node:fs'
import {join} from 'node:path'

const root = join(__dirname, '../..')
const images = join(root, 'images')
const fonts = join(root, 'fonts')
const stampFile = join(images, '.stamp')

const inputs = () => {
  const ownFiles = readdirSync(__dirname, {encoding: 'utf8', recursive: true})
    .filter(name => name.endsWith('.ts'))
    .sort()
    .map(name => join(__dirname, name))
  const versions = [
    '@expo-google-fonts/inter',
    '@expo-google-fonts/source-code-pro',
    '@phosphor-icons/core',
    '@resvg/resvg-js',
    'simple-icons',
    'svg2ttf',
    'svgicons2svgfont',
  ].map(name => join(root, 'node_modules', name, 'package.json'))
  return [
    ...ownFiles,
    join(root, 'shared/common-adapters/icon/catalogue.ts'),
    join(root, 'shared/styles/colors.ts'),
    ...versions,
  ]
}

const main = async () => {
  const hash = createHash('sha256')
  for (const file of inputs()) hash.update(readFileSync(file))
  const stamp = hash.digest('hex')
  if (existsSync(fonts) && existsSync(stampFile) && readFileSync(stampFile, 'utf8') === stamp) return

  console.log('Drawing icons and pictures…')
  for (const folder of [fonts, images]) rmSync(folder, {force: true, recursive: true})
  // Giving the memory of each picture back to the system takes three times as long as drawing it.
  process.env['MIMALLOC_PURGE_DELAY'] = '-1'
  const {make} = await import('./make')
  await make(images, fonts)
  writeFileSync(stampFile, stamp)
}

void main()
