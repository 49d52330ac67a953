import {StatusCode} from '@/constants/protocol/zarnith1'
import {isEOFError, RPCError} from '@/engine/errors'

/**
 * For the `catch` of a change that can't be made twice. When the connection is lost on the way, the service may
 * have made it all the same: `find` looks at what it holds then, and returns nothing if it hasn't.
 *
 *     await deleteRepo({name}).catch(despiteCut(async () => !(await listRepos()).includes(name)))
 */
export const despiteCut =
  <Found>(find: () => Promise<Found | false | undefined>) =>
  async (error: unknown): Promise<Found> => {
    const found = isEOFError(error) && (await find().catch(() => undefined))
    if (!found) throw error
    return found
  }

/**
 * For a deletion: what a lost connection cuts off is asked for once more, and what isn't found then has gone already.
 * Tells whether that was needed.
 */
export const untilGone = (remove: () => Promise<unknown>): Promise<boolean> => {
  const removeAgain = async () => {
    try {
      await remove()
    } catch (error) {
      if (!(error instanceof RPCError && error.code === StatusCode.scnotfound)) throw error
    }
    return true
  }
  return remove().then(() => false, despiteCut(removeAgain))
}
