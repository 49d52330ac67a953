import type {RPCError} from '@/engine/errors'

export interface LoginState {
  error?: RPCError
  /** Not known until the service has been asked. */
  isOnline?: boolean
  /** The account whose stored secret has turned out to be gone, whatever the service says of it. */
  withoutSecret?: string
}

export const waitingKey = 'login:waiting'

/** How the service says that the last password was wrong. */
export const invalidPasswordErrorString = 'Bad password: Invalid password. Server rejected login attempt..'

/** Why the service asks for a secret again, as the user is told. */
export const retryText = (retryLabel?: string) =>
  retryLabel === invalidPasswordErrorString ? 'Incorrect password.' : retryLabel
