import {createLoadTeam} from '@/constants/actions/teams'
import type {TeamID} from '@/constants/teams/ids'
import {loadTeamWaitingKey} from '@/constants/teams/waiting-keys'
import {useAnyErrors, useDispatch, useSelector} from '@/util/container'
import {useTeamDetailsSubscribe} from './use-subscriptions'

/** A team's details, kept up to date while the screen has the focus. `error` tells why there are none yet. */
export const useTeamDetails = (teamID: TeamID) => {
  useTeamDetailsSubscribe(teamID)
  const dispatch = useDispatch()
  const details = useSelector(({teams}) => teams.teamDetails.get(teamID))
  const error = useAnyErrors(loadTeamWaitingKey(teamID))
  return {
    details,
    error: details ? undefined : error,
    reload: () => {
      dispatch(createLoadTeam({teamID}))
    },
  }
}

export type TeamLoad = ReturnType<typeof useTeamDetails>
