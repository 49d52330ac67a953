import {iconMeta} from '../../../images'
import type {IconType} from './catalogue'

interface Glyph {
  charCode: number
  gridSize: number
  isFont: true
}

/** The files are loaded when `require` and `requireDark` are read. */
interface Picture {
  extension: string
  height: number
  imagesDir: string
  isFont: false
  /** The twin for the dark theme. */
  nameDark?: IconType
  readonly require: number
  readonly requireDark?: number
  width: number
}

export type IconMetaEntry = Glyph | Picture

export const isValidIconType = (name: string): name is IconType => iconMeta(name) !== undefined

/** "arrow left" for "iconfont-arrow-left". */
export const spokenName = (name: IconType) => name.replace(/^icon(font)?-/, '').replaceAll('-', ' ')
