import type {RoutePathItem} from '@/constants/actions/route-tree'
import {useDispatch} from './container'
import {useSafeNavigation} from './use-safe-navigation'

/**
 * How a screen opens another, or leaves. It does nothing while the screen is covered or on its way out, so a
 * second tap does no harm. What must happen even then is dispatched as an action.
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
