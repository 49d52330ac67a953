import type {ParamsOf, RouteName} from '@/constants/routes/route-params'
import type {PhoneTab, Tab} from '@/constants/tabs'
import type {NavState} from '@/router-v2/navigation'
import {action} from '@/util/action'

/** The names of the routes that can be opened without parameters. */
type PlainRouteName = {[Name in RouteName]: undefined extends ParamsOf<Name> ? Name : never}[RouteName]

type RouteWithParams = {
  [Name in RouteName]: undefined extends ParamsOf<Name>
    ? {selected: Name; props?: ParamsOf<Name>}
    : {selected: Name; props: ParamsOf<Name>}
}[RouteName]

export type RoutePathItem = PlainRouteName | RouteWithParams

export const createNavigateAppend = action('route-tree:navigateAppend').with<{
  /** Only the last step is opened, in the tab on view. */
  path: readonly [...Array<RoutePathItem | Tab>, RoutePathItem]
  replace?: boolean
  /** Navigate only while this route is on view. */
  fromKey?: string
}>()
export const createNavigateUp = action('route-tree:navigateUp').withOptional<{fromKey: string}>()
/** What a screen that is not on view does instead. */
export const createNavigateUpNoop = action('route-tree:navigateUpNoop')
export const createNavUpToScreen = action('route-tree:navUpToScreen').with<{
  name: RouteName | Tab
  params?: object
}>()
export const createSwitchTab = action('route-tree:switchTab').with<{tab: PhoneTab; params?: object}>()
export const createSwitchLoggedIn = action('route-tree:switchLoggedIn').with<{loggedIn: boolean}>()
export const createSetParams = action('route-tree:setParams').with<{params: object; key: string}>()
export const createClearModals = action('route-tree:clearModals')
export const createPopStack = action('route-tree:popStack')

/** The user has held a tab of the bar. */
export const createTabLongPress = action('route-tree:tabLongPress').with<{tab: Tab}>()
/** Compare the two with the helpers of `@/router-v2/navigation`. */
export const createOnNavChanged = action('route-tree:onNavChanged').with<{prev?: NavState; next: NavState}>()
