import equal from 'fast-deep-equal/es6'
import type {Action} from './action'

/** What was asked for when an error came of it. */
const asked = new WeakMap<Error, Action>()

export const noteFailure = (action: Action, error: unknown) => {
  if (error instanceof Error) asked.set(error, action)
}

/** Whether the error tells of an earlier try at the same. It may have been wrapped to be shown. */
export const isOutdatedBy = (success: Action, shown?: Error) =>
  [shown, shown?.cause].some(error => error instanceof Error && equal(asked.get(error), success))
