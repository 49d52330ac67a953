import {startClient} from '@/app/testing'
import type {RoutePathItem} from '@/constants/actions/route-tree'
import {getTeamID} from '@/constants/teams/selectors'
import type {Action} from '@/util/action'
import {listenAction} from '@/util/listener'

/** A client that has loaded the user's teams. It needs a fake clock. */
export const startTeams = async () => {
  const client = startClient()
  const wait = (ms = 0) => jest.advanceTimersByTimeAsync(ms)
  await wait(2000)

  const shown: Array<RoutePathItem | undefined> = []
  listenAction('route-tree:navigateAppend', (_state, {payload: {path}}) => {
    shown.push(path.at(-1))
  })
  return {
    ...client,
    /** One after the other, each with all that follows from it. */
    go: async (...actions: ReadonlyArray<Action>) => {
      for (const action of actions) {
        client.store.dispatch(action)
        await wait()
      }
    },
    idOf: (teamname: string) => getTeamID(client.store.getState(), teamname),
    /** What has been opened since then. */
    shown,
    state: client.store.getState,
    teams: () => client.store.getState().teams,
    wait,
  }
}
