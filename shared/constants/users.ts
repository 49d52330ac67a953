/** What is known of a user; a field that was never told is absent. */
export interface UserInfo {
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
