import {act} from '@testing-library/react-native'
import type {ActionType} from '@/constants/actions'
import {inProcess} from '@/engine/in-process'
import {navigationRef_} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'
import {createService} from '../../service/service'
import {start} from './start'

const pretendNavigation = () => [
  jest.spyOn(navigationRef_, 'isReady').mockReturnValue(true),
  jest.spyOn(navigationRef_, 'getRootState').mockReturnValue(undefined),
]
let pretences: ReadonlyArray<{mockRestore: () => void}> = []

interface Options extends NonNullable<Parameters<typeof createService>[0]> {
  /** The test draws the navigation, for which the start waits. */
  hasScreens?: boolean
}

/** The whole client, with a service of its own. It needs a fake clock. */
export const startClient = ({hasScreens, ...options}: Options = {}) => {
  const service = createService(options)
  for (const pretence of pretences) pretence.mockRestore()
  pretences = hasScreens ? [] : pretendNavigation()
  return {
    /** What the service has been called with, by method. */
    callsOf: (method: string) =>
      service.rules.calls.filter(call => call.method === method).map(({params}) => params),
    service,
    store: start(inProcess(peer => service.connect({...peer, address: 'localhost:8080'}))),
  }
}

/** Lets the fake clock run, and all that happens meanwhile. */
export const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms))

/** The same client, its start behind it. */
export const openClient = async (options?: Options) => {
  const client = startClient(options)
  await wait(2000)
  return client
}

/** Notes the types of the actions from now on, as far as they are among these. */
export const watchActions = (...types: ReadonlyArray<ActionType>) => {
  const seen: Array<string> = []
  listenAction(types, (_state, {type}) => {
    seen.push(type)
  })
  return seen
}
