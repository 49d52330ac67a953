import type {NavigationAction} from '@react-navigation/native'
import {findPage, getPageKey, type NavRoute, type NavState, type Page} from './navigation'
import {resetRoot} from './reset-root'

interface Change {
  action: NavigationAction
  /** What lies there from now on. */
  page?: string
}

const change = ({holder, stack}: Page, at: number, routes: ReadonlyArray<NavRoute>): Change => {
  const next = {...stack, index: routes.length - 1, routes}
  return {action: resetRoot(stack, next), page: getPageKey({...next, index: at}, holder)}
}

/** Takes the page away wherever it lies, with as many below it as are asked for, and nothing that covers it. */
export const leavePage = (root: NavState, key: string, countPages: (page: Page) => number = () => 1) => {
  const page = findPage(root, key)
  if (page?.stack.type !== 'stack') return undefined
  const {index, stack} = page
  const rest = index - Math.min(countPages(page), index)
  if (rest === index) return undefined
  return change(page, rest, [...stack.routes.slice(0, rest + 1), ...stack.routes.slice(index + 1)])
}

/** Puts another page in the place of one, wherever that lies. */
export const replacePage = (root: NavState, key: string, next: NavRoute) => {
  const page = findPage(root, key)
  if (page?.stack.type !== 'stack') return undefined
  const {index, stack} = page
  const route = {...next, key: `${next.name} after ${key}`}
  return change(
    page,
    index,
    stack.routes.map((old, at) => (at === index ? route : old))
  )
}
