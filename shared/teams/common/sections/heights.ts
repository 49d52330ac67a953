import type {Section} from './section'

/** Until a row of the section is measured. It is better to draw one too many. */
const leastHeight = 40

const makeRows = () => {
  const heights = new Map<string, number>()
  let total = 0
  return {
    /** A row that was never drawn takes as much room as the others do on average. */
    heightOf: (row: string) => heights.get(row) ?? (heights.size > 0 ? total / heights.size : leastHeight),
    note: (row: string, height: number) => {
      total += height - (heights.get(row) ?? 0)
      heights.set(row, height)
    },
  }
}

/**
 * Remembers how high the rows of a page are, by the keys of their sections and their own. A row that is lower than it
 * was taken for leaves room for more of them.
 */
export const makeHeights = (onRoom: () => void) => {
  const sections = new Map<string, ReturnType<typeof makeRows>>()
  const rowsOf = ({key}: Section) => {
    const rows = sections.get(key) ?? makeRows()
    sections.set(key, rows)
    return rows
  }
  return {
    note: (section: Section, index: number, height: number) => {
      const rows = rowsOf(section)
      const row = section.keyAt(index)
      const isLower = height < rows.heightOf(row) - 1
      rows.note(row, height)
      if (isLower) onRoom()
    },
    ofRows: (section: Section) => {
      const {heightOf} = rowsOf(section)
      return Array.from({length: section.length}, (_, index) => heightOf(section.keyAt(index)))
    },
  }
}

export type Heights = ReturnType<typeof makeHeights>
