import {copyFileSync, mkdirSync, writeFileSync} from 'node:fs'
import {join} from 'node:path'
import {
  describePicture,
  otherPictures,
  pictureFile,
  picturesWithTwin,
} from '../../shared/common-adapters/icon/catalogue'
import {makeIconFont} from './font'
import {drawingOf} from './pictures'
import {explosion} from './pictures/explosion'
import {toGif, toPng} from './render'

const textFonts = {
  'SourceCodePro-Medium': 'source-code-pro/500Medium/SourceCodePro_500Medium',
  'SourceCodePro-Semibold': 'source-code-pro/600SemiBold/SourceCodePro_600SemiBold',
  'zarnith-bold': 'inter/700Bold/Inter_700Bold',
  'zarnith-extrabold': 'inter/800ExtraBold/Inter_800ExtraBold',
  'zarnith-medium': 'inter/500Medium/Inter_500Medium',
  'zarnith-semibold': 'inter/600SemiBold/Inter_600SemiBold',
}

/** Every picture that the catalogue knows, each twin by its own name. */
const pictures = [
  ...otherPictures.map(name => ({name, theme: 'light' as const})),
  ...picturesWithTwin.flatMap(({dark, name}) => [
    {name, theme: 'light' as const},
    {name: dark, theme: 'dark' as const},
  ]),
].map(picture => {
  const {extension, imagesDir} = pictureFile(picture.name)
  return {...picture, imagesDir, path: `${imagesDir}/${picture.name}.${extension}`}
})

const writePictures = (folder: string) => {
  for (const {imagesDir} of pictures) mkdirSync(join(folder, imagesDir), {recursive: true})
  for (const {name, path, theme} of pictures) {
    const {subject, ...size} = describePicture(name)
    const drawing = drawingOf(subject)
    if (path.endsWith('.gif')) writeFileSync(join(folder, path), toGif(explosion, size))
    else if (drawing) writeFileSync(join(folder, path), toPng(drawing, size, theme))
    else throw new Error(`Nothing draws ${name}`)
  }
}

const writeIndex = (folder: string) => {
  const cases = pictures.map(({name, path}) => `    case '${name}':\n      return require('./${path}')`)
  const lines = [
    '// Made by scripts/assets. A picture is loaded when it is first asked for.',
    'export const loadPicture = (name: string): number | undefined => {',
    '  switch (name) {',
    ...cases,
    '  }',
    '  return undefined',
    '}',
  ]
  writeFileSync(join(folder, 'index.ts'), `${lines.join('\n')}\n`)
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

export const make = async (images: string, fonts: string) => {
  await writeFonts(fonts)
  writePictures(images)
  writeIndex(images)
}
