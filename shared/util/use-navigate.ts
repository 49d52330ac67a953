import type {RoutePathItem} from '@/constants/actions/route-tree'
import {useDispatch} from './container'
import {useSafeNavigation} from './use-safe-navigation'

/**
 * How a screen opens another, or leaves. It opens nothing while it is covered or on its way out, and only ever
 * closes itself, so that neither a second tap nor a late answer does harm.
 */
export const useNavigate = () => {
  const dispatch = useDispatch()
  const {safeNavigateAppendPayload, safeNavigateUpPayload} = useSafeNavigation()
  return {
    close: () => {
      dispatch(safeNavigateUpPayload())
    },
    open: (route: RoutePathItem) => {
      dispatch(safeNavigateAppendPayload({path: [route]}))
    },
    /** Opens it in this screen's place. */
    replace: (route: RoutePathItem) => {
      dispatch(safeNavigateAppendPayload({path: [route], replace: true}))
    },
  }
}
