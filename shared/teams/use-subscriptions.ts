import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useEffect} from 'react'
import {
  createGetTeams,
  createLoadTeam,
  createUnsubscribeTeamDetails,
  createUnsubscribeTeamList,
} from '@/constants/actions/teams'
import type {TeamID} from '@/constants/teams/ids'
import {useDispatch} from '@/util/container'

const useListSubscription = () => {
  const dispatch = useDispatch()
  return useCallback(() => {
    dispatch(createGetTeams({_subscribe: true}))
    return () => {
      dispatch(createUnsubscribeTeamList())
    }
  }, [dispatch])
}

/** Keeps the list of teams up to date while the screen has the focus. */
export const useTeamsSubscribe = () => useFocusEffect(useListSubscription())

/** The same for as long as the component is there. */
export const useTeamsSubscribeMountOnly = () => {
  const subscribe = useListSubscription()
  useEffect(() => subscribe(), [subscribe])
}

/** Keeps what the pages of a team show up to date while the screen has the focus. */
export const useTeamDetailsSubscribe = (teamID: TeamID) => {
  const dispatch = useDispatch()
  useFocusEffect(
    useCallback(() => {
      dispatch(createLoadTeam({_subscribe: true, teamID}))
      return () => {
        dispatch(createUnsubscribeTeamDetails({teamID}))
      }
    }, [dispatch, teamID])
  )
}
