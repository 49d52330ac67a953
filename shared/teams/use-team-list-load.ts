import {createGetTeams} from '@/constants/actions/teams'
import {teamsLoadedWaitingKey} from '@/constants/teams/waiting-keys'
import {useAnyErrors, useDispatch} from '@/util/container'

/** Why the user's list of teams couldn't be loaded, and the way to try again. */
export const useTeamListLoad = () => {
  const dispatch = useDispatch()
  return {
    error: useAnyErrors(teamsLoadedWaitingKey),
    reload: () => {
      dispatch(createGetTeams({forceReload: true}))
    },
  }
}
