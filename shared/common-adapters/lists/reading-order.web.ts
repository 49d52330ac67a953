import {useLayoutEffect, useRef} from 'react'
import type {View} from 'react-native'
import {debounce} from '@/util/debounce'

const places = new WeakMap<Element, number>()
const moved = new Set<Element>()

/** Where it can, in the way that keeps the focus, and lets a video play on. */
const move = (list: Element, cell: Element, next: Element | null) =>
  'moveBefore' in list && typeof list.moveBefore === 'function' && list.isConnected
    ? list.moveBefore(cell, next)
    : list.insertBefore(cell, next)

/** The browser scrolls to what has the focus when that is moved. */
const keepView = (list: Element) => {
  let view: Element | null = list.contains(document.activeElement) ? list : null
  while (view && !view.scrollTop) view = view.parentElement
  const top = view?.scrollTop ?? 0
  return () => {
    if (view) view.scrollTop = top
  }
}

const sortMoved = () => {
  for (const list of new Set([...moved].flatMap(cell => cell.parentElement ?? []))) {
    const restore = keepView(list)
    const lastFirst = [...list.children].sort((a, b) => (places.get(b) ?? 0) - (places.get(a) ?? 0))
    let next: Element | null = null
    for (const cell of lastFirst) {
      if (moved.has(cell) && cell.nextElementSibling !== next) move(list, cell, next)
      next = cell
    }
    restore()
  }
  moved.clear()
}

/** Each move costs a layout, and nobody reads a list that is rushing by. */
const sortAtRest = debounce(sortMoved, 100)

/**
 * Screen readers and the Tab key go by the order of the elements, which a list that uses its cells again leaves as
 * it was.
 */
export const useReadingOrder = (place: number) => {
  const cell = useRef<View>(null)
  useLayoutEffect(() => {
    if (!(cell.current instanceof Element)) return
    places.set(cell.current, place)
    moved.add(cell.current)
    sortAtRest()
  }, [place])
  return cell
}
