import type {ActionType} from './actions'

/**
 * What opens by itself or from outside the app: its listeners lead there however long that takes. All others
 * lead only a user who has stayed where they asked.
 */
export const leadsAnyway: ReadonlySet<ActionType> = new Set<ActionType>([
  'config:androidShare',
  'config:logout',
  'deeplinks:link',
  'engine-gen:zarnith1NotifyServiceHandleZarnithLink',
  'push:notification',
  'push:showPermissionsPrompt',
])
