import {join} from 'node:path'
import {Resvg} from '@resvg/resvg-js'
import {applyPalette, GIFEncoder, quantize} from 'gifenc'
import type {Drawing, Theme} from './art'

type Size = {height: number; width: number}

const font = join(
  __dirname,
  '../../node_modules/@expo-google-fonts/inter/800ExtraBold/Inter_800ExtraBold.ttf'
)

/** Thin enough for small pictures, and the same for nearly all others. */
const inkOf = (size: number) => {
  if (size < 20) return 1.2
  if (size < 30) return 1.5
  if (size < 40) return 1.75
  return size < 140 ? 2 : 2.5
}

/** The drawing as SVG, fitted into the middle of a picture of this size. */
const compose = ({height, parts, width}: Drawing, size: Size, theme: Theme) => {
  const scale = Math.min(size.width / width, size.height / height)
  const x = (size.width - width * scale) / 2
  const y = (size.height - height * scale) / 2
  const pen = {ink: inkOf(Math.min(size.width, size.height)), theme, unit: 1 / scale}
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${size.width}" height="${size.height}">` +
    `<g transform="translate(${x} ${y}) scale(${scale})">${parts.map(part => part(pen)).join('')}</g></svg>`
  )
}

const rasterize = (drawing: Drawing, size: Size, theme: Theme, density: number) => {
  const svg = compose(drawing, size, theme)
  return new Resvg(svg, {
    fitTo: {mode: 'zoom', value: density},
    font: {fontFiles: svg.includes('<text') ? [font] : [], loadSystemFonts: false},
  }).render()
}

/** Three pixels a point are sharp on every screen; more than 1,400 across are seen on none. */
export const toPng = (drawing: Drawing, size: Size, theme: Theme) =>
  rasterize(drawing, size, theme, size.width > 460 ? 1 : 3).asPng()

export const toGif = (frames: ReadonlyArray<Drawing>, size: Size) => {
  const gif = GIFEncoder()
  for (const frame of frames) {
    const {height, pixels, width} = rasterize(frame, size, 'light', 2)
    const palette = quantize(pixels, 32, {format: 'rgba4444', oneBitAlpha: true})
    gif.writeFrame(applyPalette(pixels, palette, 'rgba4444'), width, height, {
      delay: 90,
      dispose: 2,
      palette,
      transparent: true,
      transparentIndex: palette.findIndex(([, , , alpha]) => alpha === 0),
    })
  }
  gif.finish()
  return gif.bytes()
}
