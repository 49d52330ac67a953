import type {RoutePathItem} from '@/constants/actions/route-tree'
import {useDispatch, useEvent} from '@/util/container'
import {useSafeNavigation} from '@/util/use-safe-navigation'

/** Does nothing while the screen is covered or on its way out. */
export const useNavigate = () => {
  const dispatch = useDispatch()
  const {safeNavigateAppendPayload, safeNavigateUpPayload} = useSafeNavigation()
  // A dialog closes long after the tap that has asked for it.
  const close = useEvent(() => {
    dispatch(safeNavigateUpPayload())
  })
  return {
    close,
    open: (route: RoutePathItem) => {
      dispatch(safeNavigateAppendPayload({path: [route]}))
    },
  }
}
