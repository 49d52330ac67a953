/*
 * Fills one folder with fonts and another with pictures, plus two generated modules that look
 * icons up by name. The list of pictures is worked out once, when this module loads; drawing and
 * index both read it and build paths the same way, so an entry points at the file that was
 * written. The fonts folder and images/phone must not exist beforehand, because they are made
 * without the recursive option.
 */
import {copyFileSync, mkdirSync, writeFileSync} from 'node:fs'
import {join} from 'node:path'
import {
  describePicture,
  glyphs,
  otherPictures,
  picturesWithTwin,
} from '../../shared/common-adapters/icon/catalogue'
import type {Theme} from './art'
import {makeIconFont} from './font'
import {writePhoneIcons} from './phone-icons'
import {drawingOf} from './pictures'
import {explosion} from './pictures/explosion'
import {toGif, toPng} from './render'

/**
 * The key becomes the file name that the client asks for, and the value is the path inside the
 * package without its extension: Inter_700Bold.ttf is copied to zarnith-bold.ttf. The bytes stay
 * as they are.
 */
const textFonts = {
  'SourceCodePro-Medium': 'source-code-pro/500Medium/SourceCodePro_500Medium',
  'SourceCodePro-Semibold': 'source-code-pro/600SemiBold/SourceCodePro_600SemiBold',
  'zarnith-bold': 'inter/700Bold/Inter_700Bold',
  'zarnith-extrabold': 'inter/800ExtraBold/Inter_800ExtraBold',
  'zarnith-medium': 'inter/500Medium/Inter_500Medium',
  'zarnith-semibold': 'inter/600SemiBold/Inter_600SemiBold',
}

interface Picture {
  name: string
  theme: Theme
  /**
   * Set only on the light picture of a pair; it ends up as nameDark in the index.
   */
  twin?: string
}

/**
 * A pair becomes two rows, so its subject is drawn once in each theme and both files exist when
 * the index refers to them.
 */
const pictures = [
  ...otherPictures.map((name): Picture => ({name, theme: 'light'})),
  ...picturesWithTwin.flatMap(
    ({dark, name}): ReadonlyArray<Picture> => [
      {name, theme: 'light', twin: dark},
      {name: dark, theme: 'dark'},
    ]
  ),
].map(picture => ({...picture, ...describePicture(picture.name)}))

/**
 * Joined with a forward slash, because the result also goes into the require calls of the
 * generated module.
 */
const pathOf = (name: string) => {
  const {extension, imagesDir} = describePicture(name)
  return `${imagesDir}/${name}.${extension}`
}

const writePictures = (folder: string) => {
  for (const {imagesDir} of pictures) mkdirSync(join(folder, imagesDir), {recursive: true})
  for (const {extension, name, subject, theme, ...size} of pictures) {
    const file = join(folder, pathOf(name))
    const drawing = drawingOf(subject)
    // Every gif gets the frames of the explosion, whatever its subject. A subject without a
    // drawing throws, which ends the run before the stamp is written, so the next run starts
    // afresh.
    if (extension === 'gif') writeFileSync(file, toGif(explosion, size))
    else if (drawing) writeFileSync(file, toPng(drawing, size, theme))
    else throw new Error(`Nothing draws ${name}`)
  }
}

const writeIndex = (folder: string) => {
  // Written as a getter, so a picture is required only when the property is read, not when its
  // entry is made.
  const loader = (property: string, name: string) => `get ${property}() {return require('./${pathOf(name)}')}`
  const finder = (name: string, entries: ReadonlyArray<readonly [name: string, entry: string]>) => [
    `export const ${name} = (name: string): IconMetaEntry | undefined => {`,
    '  switch (name) {',
    ...entries.map(([key, entry]) => `    case '${key}': return {${entry}}`),
    '    default: return undefined',
    '  }',
    '}',
    '',
  ]
  const write = (file: string, lines: ReadonlyArray<string>) => {
    const head = [
      '// Made by scripts/assets. Entries are made when they are asked for, so that a thousand icons cost nothing.',
      "import type {IconMetaEntry} from '../shared/common-adapters/icon/meta'",
    ]
    writeFileSync(join(folder, file), `${[...head, ...lines].join('\n')}\n`)
  }
  // The start needs glyphs only.
  write('glyphs.ts', [
    '',
    ...finder(
      'glyph',
      glyphs.map(({charCode, gridSize, name}) => [
        name,
        `charCode: ${charCode}, gridSize: ${gridSize}, isFont: true`,
      ])
    ),
  ])
  write('index.ts', [
    "import {glyph} from './glyphs'",
    '',
    ...finder(
      'picture',
      pictures.map(({extension, height, imagesDir, name, twin, width}) => [
        name,
        [
          `extension: '${extension}', height: ${height}, imagesDir: '${imagesDir}', isFont: false, width: ${width}`,
          loader('require', name),
          ...(twin ? [`nameDark: '${twin}'`, loader('requireDark', twin)] : []),
        ].join(', '),
      ])
    ),
    'export const iconMeta = (name: string) => glyph(name) ?? picture(name)',
  ])
}

const writeFonts = async (folder: string) => {
  mkdirSync(folder)
  for (const [family, file] of Object.entries(textFonts))
    copyFileSync(
      join(__dirname, '../../node_modules/@expo-google-fonts', `${file}.ttf`),
      join(folder, `${family}.ttf`)
    )
  writeFileSync(join(folder, 'zn.ttf'), await makeIconFont('zn'))
}

/**
 * Pictures come before phone icons: they create the images folder, which the plain mkdir of
 * images/phone needs as its parent.
 */
export const make = async (images: string, fonts: string) => {
  await writeFonts(fonts)
  writePictures(images)
  writePhoneIcons(join(images, 'phone'))
  writeIndex(images)
}
