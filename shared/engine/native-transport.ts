import {engineReset, engineStart} from './native-module'
import {serviceSocket} from './service-socket'
import type {Transport} from './transport'

/** The channel that the phone's native module opens. */
export const nativeTransport: Transport = {
  prepare: engineStart,
  reset: engineReset,
  send: serviceSocket.send,
  start: serviceSocket.listen,
}
