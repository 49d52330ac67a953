const units = [
  [2 ** 30, 'GB'],
  [2 ** 20, 'MB'],
  [2 ** 10, 'KB'],
] as const

export const humanizeBytes = (count: number, decimals: number) => {
  const unit = units.find(([size]) => count >= size)
  return unit ? `${(count / unit[0]).toFixed(decimals)} ${unit[1]}` : `${count} bytes`
}
