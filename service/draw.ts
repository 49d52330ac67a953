import path from 'node:path'
import {Resvg} from '@resvg/resvg-js'

const font = path.join(__dirname, '../node_modules/@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf')
const drawn = new Map<string, Uint8Array>()

/** Our pictures are written as SVG, which a phone's image view can't read. */
export const draw = (svg: string) => {
  const content =
    drawn.get(svg) ??
    new Uint8Array(
      new Resvg(svg, {font: {fontFiles: svg.includes('<text') ? [font] : [], loadSystemFonts: false}})
        .render()
        .asPng()
    )
  drawn.set(svg, content)
  return {content, type: 'image/png'}
}
