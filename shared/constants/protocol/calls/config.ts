import type {Call, Incoming} from '../wire'

export interface ConfigCalls {
  'zarnith.1.config.guiGetValue': Call<
    {path: string},
    {isNull?: boolean; b?: boolean; i?: number; s?: string}
  >
}

export interface ConfigIncoming {
  'zarnith.1.NotifySession.loggedOut': Incoming
}
