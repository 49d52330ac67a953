import {useDispatch} from '@/util/container'
import {useSafeNavigation} from '@/util/use-safe-navigation'

/** Leaves the page, which ends the attempt that has opened it. A second tap does nothing. */
export const useGoBack = () => {
  const dispatch = useDispatch()
  const {safeNavigateUpPayload} = useSafeNavigation()
  return () => dispatch(safeNavigateUpPayload())
}
