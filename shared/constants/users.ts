/** What is known of a user; a field that was never told is absent. */
export interface UserInfo {
  /** Some of the user's identity proofs don't hold. */
  broken?: boolean
  fullname?: string
}

export interface UsersState {
  /** By username. */
  infoMap: Map<string, UserInfo>
}

export const makeState = (): UsersState => ({infoMap: new Map()})
