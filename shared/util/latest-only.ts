import {dispatchAll, type ListenerApi, type ListenerResult} from './listener'

/**
 * Lets the newest answer win: each task cancels the one before it, or the one with its key.
 *
 *     const latest = latestOnly<TeamID>()
 *     listenAction('teams:getMembers', (_state, {payload: {teamID}}, api) =>
 *       latest(api, async () => createSetMembers(await read(teamID)), teamID))
 *
 * What the task returns is dispatched. Its end and its error are the listener's, which returns the promise. Also
 * what has been saved goes through it, and so takes the place of a load that began before.
 */
export const latestOnly = <Key = void>() => {
  const running = new Map<Key, {cancel: () => void}>()
  return (api: ListenerApi, task: (api: ListenerApi) => Promise<ListenerResult>, key: Key) =>
    new Promise<void>((resolve, reject) => {
      running.get(key)?.cancel()
      const run = async (own: ListenerApi) => dispatchAll(own.dispatch, await task(own))
      running.set(
        key,
        api.fork(own => run(own).then(resolve, reject))
      )
    })
}
