import {createNavigateAppend, createSwitchTab, type RoutePathItem} from '@/constants/actions/route-tree'

/** The steps to screens that lie on the settings' tab, each above the one before. */
export const inSettings = (...screens: ReadonlyArray<RoutePathItem>) => [
  createSwitchTab({tab: 'tabs.settingsTab'}),
  ...screens.map(screen => createNavigateAppend({path: [screen]})),
]
