import type {Call, Incoming} from '../wire'

/** One small item that the service keeps for the user on all devices. Its area knows what the body means. */
export interface BrenikEntry {
  item: {category: string; body: Uint8Array}
  md: {msgID: string}
}

export interface BrenikCalls {
  'zarnith.1.brenik.dismissCategory': Call<{category: string}>
  'zarnith.1.brenik.getState': Call<undefined, {items?: BrenikEntry[]}>
  'zarnith.1.brenik.updateCategory': Call<{
    body: string
    category: string
    /** When the item goes away; both 0 for never. */
    dtime: {offset: number; time: number}
  }>
}

export interface BrenikIncoming {
  'zarnith.1.brenikUI.pushOutOfBandMessages': Incoming<{oobm?: unknown[]}>
  /** Always the whole state: a category that isn't there isn't set. */
  'zarnith.1.brenikUI.pushState': Incoming<{reason: string; state: {items?: Array<Partial<BrenikEntry>>}}>
}
