/** Puts something between each two neighbours, made from the place and value of the latter. */
export const intersperseFn = <Item, Separator>(
  separator: (index: number, next: Item, list: ReadonlyArray<Item>) => Separator,
  list: ReadonlyArray<Item>
): ReadonlyArray<Item | Separator> =>
  list.length
    ? list.flatMap((item, index) => (index === 0 ? [item] : [separator(index, item, list), item]))
    : list
