import type {ReactNode} from 'react'
import type {ListRow} from '@/common-adapters'
import {Rows} from '@/common-adapters/lists/even-list/rows'

interface Heading {
  collapsed?: boolean
  onToggleCollapsed?: () => void
  showSpinner?: boolean
  /** Without one the section has no divider. */
  title?: string
}

interface EvenRows {
  /** Draws those between two places, in the room of all. */
  draw: (span: {from: number; to: number}) => ReactNode
  rowHeight: number
}

export interface Section extends Heading {
  /** Only where all rows are equally high. */
  even?: EvenRows
  key: string
  keyAt: (index: number) => string
  length: number
  renderRow: (index: number) => ReactNode
}

interface SectionOf<Item> extends Heading {
  data: ReadonlyArray<Item>
  key: string
  keyOf: (item: Item) => string
  renderItem: (row: ListRow<Item>) => ReactNode
  /**
   * For rows that are all exactly this high: a long list of them opens and scrolls faster. A row is handed other items
   * as the list moves: what it keeps for one needs that item's key.
   */
  rowHeight?: number
}

export const makeSection = <Item,>({
  data,
  keyOf,
  renderItem,
  rowHeight,
  ...section
}: SectionOf<Item>): Section => ({
  ...section,
  even: rowHeight
    ? {
        draw: span => (
          <Rows {...span} items={data} keyOf={keyOf} renderItem={renderItem} rowHeight={rowHeight} />
        ),
        rowHeight,
      }
    : undefined,
  keyAt: index => (data[index] === undefined ? '' : keyOf(data[index])),
  length: data.length,
  renderRow: index => data[index] !== undefined && renderItem({index, item: data[index]}),
})

export const makeSingleRow = (key: string, row: ReactNode): Section => ({
  key,
  keyAt: () => 'row',
  length: 1,
  renderRow: () => row,
})
