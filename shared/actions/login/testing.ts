import {act} from '@testing-library/react-native'
import {startClient, wait} from '@/app/testing'
import {getVisiblePath} from '@/router-v2/navigation'
import {startNavigation} from '@/router-v2/testing'
import type {Action} from '@/util/action'
import type {WorldName} from '../../../service/seed'

/** The client with the screens of whoever is signed in, or of nobody. It needs a fake clock. */
export const openLogin = async (world: WorldName = 'signed-out') => {
  const client = startClient({hasScreens: true, world})
  const {service, store} = client
  startNavigation(store, {followsLogin: true})
  await wait(2000)
  return {
    ...client,
    deviceID: (username: string, name: string) =>
      service.world.devices.byUser.get(username)?.find(device => device.name === name)?.id ?? '',
    /** One after the other, each with all that follows from it. */
    go: async (...actions: ReadonlyArray<Action>) => {
      for (const action of actions) {
        act(() => void store.dispatch(action))
        await wait()
      }
    },
    /** The pages above the login screen. */
    pages: () =>
      getVisiblePath()
        .slice(2)
        .map(({name}) => name),
    state: store.getState,
    wait,
    /** The keys under which something still runs. */
    waiting: () => [...store.getState().waiting.counts.keys()],
  }
}
