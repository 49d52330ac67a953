import {engineReset, engineStart} from './native-module'
import {serviceSocket} from './service-socket'
import type {Transport} from './transport'

/** The channel that the phone's native module opens. */
export const nativeTransport: Transport = {
  reset: engineReset,
  send: serviceSocket.send,
  start: events => {
    serviceSocket.listen(events)
    engineStart()
  },
}
