import type {FlashListProps, FlashListRef} from '@shopify/flash-list'
import {Fragment, type ReactElement, type ReactNode, useRef} from 'react'
import {Keyboard} from 'react-native'
import {type More, noMore, useLoadOn} from '@/util/use-load-on'
import type {ListRow} from './list-row'
import {RecyclingList} from './recycling-list'

interface ListProps<Item> extends Pick<FlashListProps<Item>, 'contentContainerStyle' | 'onScroll'> {
  /** A finger that scrolls puts the keyboard away. */
  hidesKeyboard?: boolean
  /** Rows are told apart by their place: for items that may be equal. */
  indexAsKey?: boolean
  items: ReadonlyArray<Item>
  /** The field that tells the items apart. A text is its own key. */
  keyProperty?: Item extends object ? keyof Item : never
  ListHeaderComponent?: ReactElement
  /** Loads further items as the end comes near. */
  more?: More
  renderItem: (row: ListRow<Item>) => ReactNode
}

/** Fills the room that its parent leaves with rows of any height, and draws only those near the view. */
export const List = <Item,>({
  hidesKeyboard,
  indexAsKey,
  items,
  keyProperty,
  more = noMore,
  renderItem,
  ...props
}: ListProps<Item>) => {
  const list = useRef<FlashListRef<Item>>(null)
  const {loadMore} = useLoadOn(
    more,
    () => !!list.current && list.current.computeVisibleIndices().endIndex >= items.length - 1
  )
  const keyOf = (item: Item, index: number) => {
    if (indexAsKey) return `${index}`
    const key: unknown = typeof item === 'object' && item ? Reflect.get(item, keyProperty ?? 'key') : item
    return `${key ?? index}`
  }
  return (
    <RecyclingList
      {...props}
      ref={list}
      data={items}
      keyExtractor={keyOf}
      // The list uses its cells again, but a row must not keep the state of another item's.
      renderItem={row => <Fragment key={keyOf(row.item, row.index)}>{renderItem(row)}</Fragment>}
      onEndReached={loadMore}
      onEndReachedThreshold={0.1}
      onScrollBeginDrag={hidesKeyboard ? Keyboard.dismiss : undefined}
    />
  )
}
