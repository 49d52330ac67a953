import type {Call, Incoming} from '../wire'
import type {UpdateInfoStatus2} from '../zarnith1'
import type {UserReacjis} from './chat-records/emoji'

/** A setting that the service keeps for the client. The field of the value's kind is there. */
export interface GuiValue {
  isNull?: boolean
  b?: boolean
  i?: number
  s?: string
}

/** Where the service serves pictures. The token stays out of the logs. */
export interface HttpSrvInfo {
  address: string
  token: string
}

export interface BootstrapStatus {
  deviceID: string
  deviceName: string
  fullname?: string
  httpSrvInfo?: HttpSrvInfo
  loggedIn: boolean
  registered: boolean
  uid: string
  username: string
  userReacjis: UserReacjis
}

interface ApiArguments {
  args: Array<{key: string; value: string}>
  endpoint: string
}

export interface ConfigCalls {
  'zarnith.1.apiserver.delete': Call<ApiArguments, {body: string}>
  'zarnith.1.apiserver.getWithSession': Call<ApiArguments, {body: string}>
  'zarnith.1.apiserver.post': Call<ApiArguments, {body: string}>
  'zarnith.1.apiserver.postJSON': Call<ApiArguments & {JSONPayload: ApiArguments['args']}, {body: string}>
  /** The kind of network, "none" without one. */
  'zarnith.1.appState.updateMobileNetState': Call<{state: string}>
  'zarnith.1.config.appendGUILogs': Call<{content: string}>
  'zarnith.1.config.getBootstrapStatus': Call<undefined, BootstrapStatus>
  'zarnith.1.config.getUpdateInfo2': Call<
    Record<string, never>,
    {status: UpdateInfoStatus2; suggested?: {message: string}; critical?: {message: string}}
  >
  /** Fails with "no such key" for a setting that was never stored. */
  'zarnith.1.config.guiGetValue': Call<{path: string}, GuiValue>
  'zarnith.1.config.guiSetValue': Call<{path: string; value: GuiValue}>
  'zarnith.1.config.updateLastLoggedInAndServerConfig': Call<{serverConfigPath: string}>
}

export interface ConfigIncoming {
  'zarnith.1.NotifyService.handleZarnithLink': Incoming<{deferred: boolean; link: string}>
  'zarnith.1.NotifyService.HTTPSrvInfoUpdate': Incoming<{info: HttpSrvInfo}>
  /** A team's picture has changed. */
  'zarnith.1.NotifyTeam.avatarUpdated': Incoming<{name: string}>
}
