/** Joins tables of handlers or routes. A spread would drop one of two entries of a name without a word. */
export const joinUnique = <Table extends object>(first: Table, ...others: ReadonlyArray<Table>): Table => {
  const joined = {...first}
  for (const table of others) {
    const twice = Object.keys(table).find(name => Object.hasOwn(joined, name))
    if (twice) throw new Error(`Two entries are named "${twice}".`)
    Object.assign(joined, table)
  }
  return joined
}
