import type {FlashListProps} from '@shopify/flash-list'
import {Fragment, type ReactElement, type ReactNode} from 'react'
import {Keyboard} from 'react-native'
import type {ListRow} from './list-row'
import {RecyclingList} from './recycling-list'

interface ListProps<Item>
  extends Pick<
    FlashListProps<Item>,
    'contentContainerStyle' | 'onEndReached' | 'onEndReachedThreshold' | 'onScroll'
  > {
  /** A finger that scrolls puts the keyboard away. */
  hidesKeyboard?: boolean
  /** Rows are told apart by their place: for items that may be equal. */
  indexAsKey?: boolean
  items: ReadonlyArray<Item>
  /** The field that tells the items apart. A text is its own key. */
  keyProperty?: Item extends object ? keyof Item : never
  ListHeaderComponent?: ReactElement
  renderItem: (row: ListRow<Item>) => ReactNode
}

/** Fills the room that its parent leaves with rows of any height, and draws only those near the view. */
export const List = <Item,>({
  hidesKeyboard,
  indexAsKey,
  items,
  keyProperty,
  renderItem,
  ...props
}: ListProps<Item>) => {
  const keyOf = (item: Item, index: number) => {
    if (indexAsKey) return `${index}`
    const key: unknown = typeof item === 'object' && item ? Reflect.get(item, keyProperty ?? 'key') : item
    return `${key ?? index}`
  }
  return (
    <RecyclingList
      {...props}
      data={items}
      keyExtractor={keyOf}
      // The list uses its cells again, but a row must not keep the state of another item's.
      renderItem={row => <Fragment key={keyOf(row.item, row.index)}>{renderItem(row)}</Fragment>}
      onScrollBeginDrag={hidesKeyboard ? Keyboard.dismiss : undefined}
    />
  )
}
