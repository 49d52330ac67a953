import type {Action} from './action'
import {carryOut} from './carry-out'
import {useDispatch} from './container'
import {useLoad} from './use-load'

/**
 * `useLoad` for what goes into the store: the action's listener loads it, and lets its errors pass. Without an
 * action nothing is loaded; several load side by side.
 *
 *     const {error, reload} = useLoadAction(!policy && createGetTeamRetentionPolicy({teamID}), teamID)
 */
export const useLoadAction = (
  action: Action | ReadonlyArray<Action> | false | undefined,
  key = '',
  {onlyOnRequest = false} = {}
) => {
  const dispatch = useDispatch()
  const {data, ...load} = useLoad(
    async () => {
      if (action) await Promise.all([action].flat().map(one => carryOut(dispatch, () => one)))
      return true
    },
    key,
    {onlyOnRequest: onlyOnRequest || !action}
  )
  return {...load, hasLoaded: !!data}
}
