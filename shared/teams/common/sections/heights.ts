import type {Section} from './section'

/** Until a row of the section is measured. It is better to draw one too many. */
const leastHeight = 40

export const sum = (heights: ReadonlyArray<number>) => heights.reduce((total, height) => total + height, 0)

/** Remembers how high the rows of a page are, by the keys of their sections and their own. */
export const makeHeights = () => {
  const sections = new Map<string, Map<string, number>>()
  return {
    note: ({key, keyAt}: Section, index: number, height: number) => {
      const rows = sections.get(key) ?? new Map<string, number>()
      sections.set(key, rows.set(keyAt(index), height))
    },
    /** A row that was never drawn takes as much room as the others do on average. */
    ofRows: ({key, keyAt, length}: Section) => {
      const rows = sections.get(key)
      const usual = rows ? sum([...rows.values()]) / rows.size : leastHeight
      return Array.from({length}, (_, index) => rows?.get(keyAt(index)) ?? usual)
    },
  }
}

export type Heights = ReturnType<typeof makeHeights>
