/** What every list hands to its `renderItem`. */
export interface ListRow<Item> {
  index: number
  item: Item
}
