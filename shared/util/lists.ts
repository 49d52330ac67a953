/** Puts something between each two neighbours, made from the place and value of the latter. */
export const intersperseFn = <Item, Separator>(
  separator: (index: number, next: Item, list: ReadonlyArray<Item>) => Separator,
  list: ReadonlyArray<Item>
): ReadonlyArray<Item | Separator> =>
  list.length
    ? list.flatMap((item, index) => (index === 0 ? [item] : [separator(index, item, list), item]))
    : list

/** Cuts a list into pieces of a size; the last may be shorter. */
export const chunk = <Item>(items: ReadonlyArray<Item>, size: number) =>
  Array.from({length: Math.ceil(items.length / size)}, (_, index) =>
    items.slice(index * size, (index + 1) * size)
  )

export const sum = (numbers: ReadonlyArray<number>) => numbers.reduce((total, number) => total + number, 0)
