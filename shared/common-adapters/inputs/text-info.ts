import {clamp} from '@/util/clamp'

/** Offsets into the text, in UTF-16 units. A caret starts where it ends. */
export interface Selection {
  end: number
  start: number
}

export interface TextInfo {
  selection: Selection
  text: string
}

/** Throws when the selection doesn't lie in the text. */
export const checkTextInfo = ({selection: {end, start}, text}: TextInfo) => {
  const faults: ReadonlyArray<[boolean, string]> = [
    [end === null, 'selection.end null'],
    [start === null, 'selection.start null'],
    [end > text.length, `selection end=${end} must be <= text length=${text.length}`],
    [end < 0, `selection end=${end} must be >= 0`],
    [start > end, `selection start=${start} must be <= selection end=${end}`],
    [start < 0, `selection start=${start} must be >= 0`],
  ]
  const fault = faults.find(([found]) => found)
  if (fault) throw new Error(fault[1])
}

export const clampSelection = ({end, start}: Selection, text: string): Selection => {
  const last = clamp(end, 0, text.length)
  return {end: last, start: clamp(start, 0, last)}
}
