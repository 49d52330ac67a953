/**
 * Gives each row the number of a cell. A row keeps its cell for as long as it is drawn, wherever it moves, and a
 * new one gets the cell of one that was scrolled away.
 */
export const makeCellPool = () => {
  let cellOf = new Map<string, number>()
  let known: ReadonlyArray<unknown>
  return <Row extends {key: string}>(rows: ReadonlyArray<Row>, items: ReadonlyArray<unknown>) => {
    const taken = new Set(rows.map(({key}) => cellOf.get(key)))
    // A finger may rest on an item that is gone now, and must not press the next one of its cell.
    if (items !== known) for (const cell of cellOf.values()) taken.add(cell)
    known = items
    let free = -1
    const nextFree = () => {
      do free++
      while (taken.has(free))
      return free
    }
    const placed = rows.map(row => ({...row, cell: cellOf.get(row.key) ?? nextFree()}))
    cellOf = new Map(placed.map(({cell, key}) => [key, cell]))
    // In an order that stays, no view has to be moved among its siblings.
    return placed.sort((a, b) => a.cell - b.cell)
  }
}
