import type {ActionType} from '@/constants/actions'
import type {ListenerApi} from '@/util/listener'

/** Waits until something holds, which may change with each action of the types. For ever, if the user has left. */
export const until = async (
  {isLive, take}: ListenerApi,
  holds: () => boolean,
  ...types: ReadonlyArray<ActionType>
) => {
  while (!isLive() || !holds()) await take(action => types.includes(action.type))
}

/** Waits for a user who has turned to something else, while the page on which they asked is still there. */
export const untilBack = (api: ListenerApi) =>
  until(api, () => api.place.isOnView() || !api.place.isOpen(), 'route-tree:onNavChanged')

/** Waits no longer than until the app is put away: a phone's timers stand still then. */
export const delayInFront = (api: ListenerApi, ms: number) =>
  Promise.race([api.delay(ms), until(api, () => !api.getState().config.appFocused, 'config:changedFocus')])
