import {Readable} from 'node:stream'
import {buffer} from 'node:stream/consumers'
import svg2ttf from 'svg2ttf'
import {glyphs} from '../../shared/common-adapters/icon/catalogue'
import {drawGlyph} from './glyphs'

/** Glyphs reach a little below the baseline, so that they stand in the middle of the letters beside them. */
const height = 1024
const descent = 144

export const makeIconFont = async (fontName: string) => {
  const {SVGIcons2SVGFontStream} = await import('svgicons2svgfont')
  const font = new SVGIcons2SVGFontStream({
    ascent: height - descent,
    descent,
    fontHeight: height,
    fontName,
    normalize: true,
  })
  const written = buffer(font)
  for (const {charCode, gridSize, name} of glyphs) {
    const drawing = drawGlyph(name.replace('iconfont-', ''), gridSize)
    font.write(
      Object.assign(Readable.from([drawing]), {metadata: {name, unicode: [String.fromCharCode(charCode)]}})
    )
  }
  font.end()
  // A fixed date keeps the file the same from one run to the next.
  return svg2ttf((await written).toString(), {ts: 0}).buffer
}
