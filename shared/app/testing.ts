import {act} from '@testing-library/react-native'
import type {ActionType} from '@/constants/actions'
import {createResetStore} from '@/constants/actions/common'
import {inProcess} from '@/engine/in-process'
import {setItemAsync} from '@/platform/secure-store'
import {navigationRef_} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'
import {createService, type Service} from '../../service/service'
import {start} from './start'

const pretendNavigation = () => [
  jest.spyOn(navigationRef_, 'isReady').mockReturnValue(true),
  jest.spyOn(navigationRef_, 'getRootState').mockReturnValue(undefined),
]
let pretences: ReadonlyArray<{mockRestore: () => void}> = []

interface Options extends NonNullable<Parameters<typeof createService>[0]> {
  /** The test draws the navigation, for which the start waits. */
  hasScreens?: boolean
  /** That of an earlier client, which has been switched off. */
  service?: Service
}

/** A way to the service that a test can break. */
const makeLine = (service: Service, end: () => void) => {
  let isOn = true
  let pipe: ReturnType<Service['connect']> | undefined
  const line = {
    /** What the service says is lost, though it believes that it was heard. */
    isDeaf: false,
    /** The app ends. */
    switchOff: () => {
      isOn = false
      pipe?.close()
      end()
    },
    transport: inProcess(({closed, receive}) => {
      pipe = service.connect({
        address: 'localhost:8080',
        closed: () => isOn && closed(),
        receive: data => isOn && !line.isDeaf && receive(data),
      })
      return pipe
    }),
  }
  return line
}

/** The whole client, by default with a service of its own. It needs a fake clock. */
export const startClient = ({hasScreens, service: known, ...options}: Options = {}) => {
  const service = known ?? createService(options)
  // Another phone.
  if (!known) for (const username of service.world.accounts.keys()) setItemAsync(`unsent.${username}`, '')
  const line = makeLine(service, () => store.dispatch(createResetStore()))
  for (const pretence of pretences) pretence.mockRestore()
  pretences = hasScreens ? [] : pretendNavigation()
  const store = start(line.transport)
  return {
    /** What the service has been called with, by method. */
    callsOf: (method: string) =>
      service.rules.calls.filter(call => call.method === method).map(({params}) => params),
    line,
    service,
    store,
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

/** With an account that has been used on this phone. */
export const signIn = async (service: Service, username: string) => {
  service.world.accounts.set(username, {hasStoredSecret: true})
  await service.act(username, 'zarnith.1.login.login', {username})
  await wait(5000)
}

/** Notes the types of the actions from now on, as far as they are among these. */
export const watchActions = (...types: ReadonlyArray<ActionType>) => {
  const seen: Array<string> = []
  listenAction(types, (_state, {type}) => {
    seen.push(type)
  })
  return seen
}
