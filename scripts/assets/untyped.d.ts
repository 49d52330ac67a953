/**
 * Gives the compiler types for the parts of svg2ttf and gifenc named here; nothing in it runs. It
 * must stay without imports or exports at the top level, which would turn these declarations into
 * additions to modules that need types already.
 */
declare module 'svg2ttf' {
  const svg2ttf: (svgFont: string, options?: {ts?: number}) => {buffer: Uint8Array}
  export default svg2ttf
}

declare module 'gifenc' {
  // One inner array is one colour; toGif reads its fourth number as alpha.
  type Palette = ReadonlyArray<ReadonlyArray<number>>
  type Encoder = {
    bytes: () => Uint8Array
    finish: () => void
    writeFrame: (
      pixels: Uint8Array,
      width: number,
      height: number,
      options: {
        delay: number
        dispose: number
        palette: Palette
        transparent: boolean
        transparentIndex: number
      }
    ) => void
  }
  export const GIFEncoder: () => Encoder
  export const applyPalette: (pixels: Uint8Array, palette: Palette, format: 'rgba4444') => Uint8Array
  export const quantize: (
    pixels: Uint8Array,
    colours: number,
    options: {format: 'rgba4444'; oneBitAlpha: boolean}
  ) => Palette
}
