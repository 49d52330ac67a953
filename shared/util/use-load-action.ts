import type {Action} from './action'
import {carryOut} from './carry-out'
import {useDispatch} from './container'
import {useLoad} from './use-load'

/**
 * `useLoad` for what goes into the store: the action's listener loads it, and lets its errors pass. Without an
 * action nothing is loaded.
 *
 *     const {error, reload} = useLoadAction(!policy && createGetTeamRetentionPolicy({teamID}), teamID)
 */
export const useLoadAction = (action: Action | false | undefined, key = '') => {
  const dispatch = useDispatch()
  const {data, ...load} = useLoad(
    async () => {
      if (action) await carryOut(dispatch, () => action)
      return true
    },
    key,
    {onlyOnRequest: !action}
  )
  return {...load, hasLoaded: !!data}
}
