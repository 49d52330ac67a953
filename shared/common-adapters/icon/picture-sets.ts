import type {ImageURISource} from 'react-native'
import {iconMeta} from '../../../images'
import type {IconType} from './catalogue'

const densities = [1, 2, 3] as const

/**
 * Avatars come in 192, 256 and 960 pixels. For their usual sizes these are the ones to show at each density:
 * larger files for a few sharper pixels are not worth their transfer in long lists.
 */
const avatarPixels: Partial<Record<number, readonly [number, number, number]>> = {
  16: [192, 192, 192],
  32: [192, 192, 192],
  48: [192, 192, 192],
  64: [192, 256, 192],
  96: [192, 192, 960],
  128: [256, 256, 960],
}

/** Which of the available pixel sizes to show at one, two and three pixels a point. */
const choosePixels = (available: ReadonlyArray<number>, size: number) => {
  const sorted = [...available].sort((a, b) => a - b)
  return densities.map(
    (density, index) =>
      avatarPixels[size]?.[index] ?? sorted.find(pixels => pixels >= density * size) ?? sorted.at(-1) ?? 0
  )
}

/** The sources of a picture that has an address for each of some pixel sizes, the smallest first. */
export const urlsToImgSet = (
  urls: Readonly<Record<number, string>>,
  size: number
): ImageURISource[] | null => {
  const sources = choosePixels(Object.keys(urls).map(Number), size).flatMap((pixels, index) => {
    const uri = urls[pixels]
    const width = size * (densities[index] ?? 1)
    return uri ? {height: width, uri, width} : []
  })
  return sources.length ? sources : null
}

/** The picture for a size, out of icons that show the same in several pixel sizes. */
export const iconTypeToImgSet = (icons: Readonly<Record<number, IconType>>, size: number) => {
  const [, pixels = 0] = choosePixels(Object.keys(icons).map(Number), size)
  const meta = iconMeta(icons[pixels] ?? '')
  return meta && !meta.isFont ? meta.require : null
}
