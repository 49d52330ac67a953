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
 *
 * What others may go on changing is for `newestSoFar`: here, an answer that is slower than the changes never shows.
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

/**
 * Lets all tasks run on, and drops what comes of one, also its failure, only once a newer one has been answered. So
 * something shows even while each change begins another load.
 *
 *     const newest = newestSoFar<FsPath>()
 *     listenAction('fs:loadPathMetadata', (_state, {payload: {path}}) => newest(() => loadMetadata(path), path))
 */
export const newestSoFar = <Key = void>() => {
  let begun = 0
  const answered = new Map<Key, number>()
  return async (task: () => Promise<ListenerResult>, key: Key) => {
    const number = ++begun
    const isOutdated = () => number < (answered.get(key) ?? 0)
    try {
      const result = await task()
      if (isOutdated()) return undefined
      // What a lost connection has cut off ends without a result.
      if (result) answered.set(key, number)
      return result
    } catch (error) {
      if (isOutdated()) return undefined
      throw error
    }
  }
}
