import type {WalletsState} from '@/constants/wallets/state'
import type {Handlers} from '@/util/make-reducer'

export type WalletsHandlers = Handlers<WalletsState>

/** The handler of an action that only sets fields. */
export const sets =
  <Payload>(fields: (payload: Payload, stored: WalletsState) => Partial<WalletsState> | false) =>
  (draft: WalletsState, {payload}: {payload: Payload}, stored: WalletsState) => {
    Object.assign(draft, fields(payload, stored))
  }
