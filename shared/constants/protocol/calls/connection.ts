/*
 * Types the calls by which the client registers its UIs and notification channels and asks for
 * reachability, and the two messages that come in. Both interfaces map a method's full name to its
 * shape.
 */
import type {Call, Incoming} from '../wire'
import type {LogLevel, Reachable} from '../zarnith1'

/** What the client tells the service about itself on every connection, and what it hears for that. */
export interface ConnectionCalls {
  'zarnith.1.delegateUiCtl.registerBrenikFirehoseFiltered': Call<{systems: string[]}>
  'zarnith.1.delegateUiCtl.registerChatUI': Call
  'zarnith.1.delegateUiCtl.registerHomeUI': Call
  'zarnith.1.delegateUiCtl.registerIdentify3UI': Call
  'zarnith.1.delegateUiCtl.registerLogUI': Call
  'zarnith.1.delegateUiCtl.registerRekeyUI': Call
  'zarnith.1.delegateUiCtl.registerSecretUI': Call
  'zarnith.1.notifyCtl.setNotifications': Call<{channels: {readonly [channel: string]: boolean}}>
  'zarnith.1.reachability.checkReachability': Call<undefined, {reachable: Reachable}>
  'zarnith.1.reachability.startReachability': Call<undefined, {reachable: Reachable}>
}

/**
 * The push wraps its value once more than the answers above: here it is `reachability.reachable`,
 * there plain `reachable`.
 */
export interface ConnectionIncoming {
  'zarnith.1.logUi.log': Incoming<{level: LogLevel; text: {data: string}}>
  'zarnith.1.reachability.reachabilityChanged': Incoming<{reachability: {reachable: Reachable}}>
}
