import type {ActionType} from '@/constants/actions'
import {inProcess} from '@/engine/in-process'
import {listenAction} from '@/util/listener'
import {createService} from '../../service/service'
import {start} from './start'

/** The whole client but its screens, with a service of its own. It needs a fake clock. */
export const startClient = (options?: Parameters<typeof createService>[0]) => {
  const service = createService(options)
  return {
    /** What the service has been called with, by method. */
    callsOf: (method: string) =>
      service.rules.calls.filter(call => call.method === method).map(({params}) => params),
    service,
    store: start(inProcess(peer => service.connect({...peer, address: 'localhost:8080'}))),
  }
}

/** Notes the types of the actions from now on, as far as they are among these. */
export const watchActions = (...types: ReadonlyArray<ActionType>) => {
  const seen: Array<string> = []
  listenAction(types, (_state, {type}) => {
    seen.push(type)
  })
  return seen
}
