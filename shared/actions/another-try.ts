import type {AnyAction} from '@/constants/actions'
import type {RouteName} from '@/constants/routes/route-params'
import {cutOffError, isCutOff, isLost, niceError, toRPCError} from '@/engine/errors'
import type {Action} from '@/util/action'
import {HiddenString} from '@/util/hidden-string'
import type {Attempt} from './flow'
import {closesPage} from './hold-prompt'

interface Typing<Question> {
  /** The question that an action answers, and the answer. */
  answerIn: (action: AnyAction) => readonly [Question, string] | undefined
  /** What was typed beforehand. */
  given?: ReadonlyMap<Question, string>
  /** The pages on which the user types, and what shows an error there. */
  pages: ReadonlyArray<readonly [RouteName, (problem: {error: HiddenString}) => Action]>
}

/**
 * Makes a call that asks the user. When it is cut off, the page stays with what is typed on it. Once the user has
 * sent that again, so is the call, with all answers: each is to be given once without asking.
 */
export const withAnotherTry = <Question>(
  attempt: Attempt,
  {answerIn, given, pages}: Typing<Question>,
  call: (given: Map<Question, string>) => Promise<unknown>
) => {
  const answers = new Map(given)
  attempt.take(action => {
    const answer = answerIn(action)
    if (answer) answers.set(...answer)
    return false
  })
  const run = async (): Promise<void> => {
    try {
      await call(new Map(answers))
    } catch (thrown) {
      const shown = pages.find(([name]) => attempt.isShowing(name))
      if (!shown || !isCutOff(thrown)) throw thrown
      const [page, show] = shown
      // If it has worked all the same, the user is led on by that.
      const reason = isLost(thrown) ? cutOffError('') : toRPCError(thrown)
      attempt.dispatch(show({error: new HiddenString(`${niceError(reason)} Please try again.`)}))
      let isSent = false
      await attempt.take(action => {
        isSent = !!answerIn(action)
        return isSent || closesPage(action, page)
      })
      if (isSent) await run()
    }
  }
  return run()
}
