/**
 * Turns byte counts into text. The first unit that the count reaches is taken, so units must run
 * from largest to smallest: 1536 becomes '1.5 KB' with one decimal.
 */
const units = [
  [2 ** 30, 'GB'],
  [2 ** 20, 'MB'],
  [2 ** 10, 'KB'],
] as const

export const humanizeBytes = (count: number, decimals: number) => {
  const unit = units.find(([size]) => count >= size)
  return unit ? `${(count / unit[0]).toFixed(decimals)} ${unit[1]}` : `${count} bytes`
}

/** In whole units; nothing for an empty file. */
export const humanReadableFileSize = (count = 0) => {
  const [size, unit] = [[2 ** 40, 'TB'] as const, ...units].find(([least]) => count >= least) ?? [1, 'B']
  return count ? `${Math.round(count / size)} ${unit}` : ''
}
