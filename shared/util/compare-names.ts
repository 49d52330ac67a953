/**
 * From A to Z. Over thousands of names it is much faster than `localeCompare`. In a module of its own, the collator
 * is made when something is sorted, and not at the start.
 */
export const compareNames = new Intl.Collator().compare

/**
 * For thousands of names. On a phone each comparison leaves the engine, which sorts by the letters' codes a hundred times
 * faster. Mostly that is the same order, and comparing the neighbours tells.
 */
export const sortNames = (names: Iterable<string>) => {
  const sorted = [...names].sort()
  const isInOrder = sorted.every((name, index) => compareNames(sorted[index - 1] ?? '', name) <= 0)
  return isInOrder ? sorted : sorted.sort(compareNames)
}
