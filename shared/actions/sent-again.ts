import type {AnyAction} from '@/constants/actions'
import type {RouteName} from '@/constants/routes/route-params'
import {niceError, toRPCError} from '@/engine/errors'
import {HiddenString} from '@/util/hidden-string'
import type {Attempt} from './flow'
import {closesPage} from './hold-prompt'

/** What the page says on which the user was typing. */
export const askToTryAgain = (thrown: unknown) => ({
  error: new HiddenString(`${niceError(toRPCError(thrown))} Please try again.`),
})

/**
 * After a call was cut off, its page stays with what is typed on it. Tells whether the user has sent that again,
 * or has left. `note` takes the action that sends it, and says so.
 */
export const sentAgain = async (attempt: Attempt, page: RouteName, note: (action: AnyAction) => boolean) => {
  let isSent = false
  await attempt.take(action => {
    isSent = note(action)
    return isSent || closesPage(action, page)
  })
  return isSent
}
