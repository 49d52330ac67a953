import type {RootState} from '@/reducers'

/** What is known of a user; a field that was never told is absent. */
export interface UserInfo {
  /** With its links and mentions marked. */
  bio?: string
  /** Some of the user's identity proofs don't hold. */
  broken?: boolean
  fullname?: string
}

/** How the current user has blocked someone. */
export interface BlockState {
  chatBlocked: boolean
  followBlocked: boolean
}

export interface UsersState {
  /** By username in lower case. */
  blockMap: Map<string, BlockState>
  /** By username. */
  infoMap: Map<string, UserInfo>
}

export const makeState = (): UsersState => ({blockMap: new Map(), infoMap: new Map()})

export const getFullname = ({users}: RootState, username: string) => users.infoMap.get(username)?.fullname

export const getIsBroken = (infoMap: UsersState['infoMap'], username: string) =>
  !!infoMap.get(username)?.broken

/** As far as it was asked for. */
export const isBlocked = ({users}: RootState, username: string) =>
  !!users.blockMap.get(username.toLowerCase())?.chatBlocked

export const getUserBlocksWaitingKey = 'users:getUserBlocks'
export const setUserBlocksWaitingKey = 'users:setUserBlocks'
export const reportUserWaitingKey = 'users:reportUser'
export const wotReactWaitingKey = 'users:wotReact'
export const wotRevokeWaitingKey = 'users:wotRevoke'
