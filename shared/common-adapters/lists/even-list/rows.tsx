import {type ReactNode, useState} from 'react'
import {StyleSheet} from 'react-native'
import {Box} from '../../layout/box'
import type {ListRow} from '../list-row'
import {useReadingOrder} from '../reading-order'
import {makeCellPool} from './cells'

export interface RowsProps<Item> {
  /** Tells apart the items of a section. Without it, their place does. */
  keyOf?: (item: Item) => string
  /** A row is handed other items as the list moves: what it keeps for one needs that item's key. */
  renderItem: (row: ListRow<Item>) => ReactNode
  rowHeight: number
}

interface Props<Item> extends RowsProps<Item> {
  from: number
  items: ReadonlyArray<Item>
  to: number
}

/** Takes the room of all items, and draws those between two places in it. */
export const Rows = <Item,>({from, items, keyOf, renderItem, rowHeight, to}: Props<Item>) => {
  const [place] = useState(makeCellPool)
  const first = Math.max(0, Math.floor(from / rowHeight))
  const rows = items
    .slice(first, Math.max(0, Math.ceil(to / rowHeight)))
    .map((item, at) => ({index: first + at, item, key: keyOf?.(item) ?? `${first + at}`}))
  return (
    <Box style={{height: items.length * rowHeight}}>
      {place(rows, items).map(({cell, index, item}) => (
        <Cell key={cell} index={index} item={item} renderItem={renderItem} rowHeight={rowHeight} />
      ))}
    </Box>
  )
}

const Cell = <Item,>({index, item, renderItem, rowHeight}: RowsProps<Item> & ListRow<Item>) => (
  <Box ref={useReadingOrder(index)} style={[styles.cell, {height: rowHeight, top: index * rowHeight}]}>
    {renderItem({index, item})}
  </Box>
)

const styles = StyleSheet.create({cell: {left: 0, position: 'absolute', right: 0}})
