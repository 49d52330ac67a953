import type {Tab} from '@/constants/tabs'
import {action} from '@/util/action'

/** A screen by its name, with parameters where it takes any. */
export type RoutePathItem = string | {selected: string; props?: object}

export const createNavigateAppend = action('route-tree:navigateAppend').with<{
  /** Only the last step is opened. */
  path: ReadonlyArray<RoutePathItem>
  replace?: boolean
  /** Navigate only while this route is on view. */
  fromKey?: string
}>()
export const createNavigateUp = action('route-tree:navigateUp').withOptional<{fromKey: string}>()
export const createNavUpToScreen = action('route-tree:navUpToScreen').with<{name: string; params?: object}>()
export const createSwitchTab = action('route-tree:switchTab').with<{tab: Tab; params?: object}>()
export const createSwitchLoggedIn = action('route-tree:switchLoggedIn').with<{loggedIn: boolean}>()
export const createSetParams = action('route-tree:setParams').with<{params: object; key: string}>()
export const createClearModals = action('route-tree:clearModals')
export const createPopStack = action('route-tree:popStack')
