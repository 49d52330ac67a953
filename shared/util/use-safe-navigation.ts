import {useIsFocused} from '@react-navigation/native'
import {createNavigateAppend, createNavigateUp, createNavigateUpNoop} from '@/constants/actions/route-tree'

type Append = Parameters<typeof createNavigateAppend>[0]

/** Navigation for screens: one that is on its way out, or covered, doesn't navigate again. */
export const useSafeNavigation = () => {
  const isFocused = useIsFocused()
  return {
    safeNavigateAppendPayload: ({path, replace}: Pick<Append, 'path' | 'replace'>) =>
      isFocused ? createNavigateAppend({path, replace}) : createNavigateUpNoop(),
    safeNavigateUpPayload: () => (isFocused ? createNavigateUp() : createNavigateUpNoop()),
  }
}
