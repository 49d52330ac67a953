import {shallowEqual} from 'react-redux'
import type {TeamID} from '@/constants/teams/ids'
import {getTeamDetails, getTeamNameFromID} from '@/constants/teams/selectors'
import {useSelector} from '@/util/container'

/** Those that the user's list of teams knows. */
export const useSubteamNames = (teamID: TeamID) =>
  useSelector(
    state => [...getTeamDetails(state, teamID).subteams].flatMap(id => getTeamNameFromID(state, id) ?? []),
    shallowEqual
  )
