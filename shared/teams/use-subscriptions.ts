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

const useDetailsSubscription = (teamID: TeamID) => {
  const dispatch = useDispatch()
  return useCallback(() => {
    dispatch(createLoadTeam({_subscribe: true, teamID}))
    return () => {
      dispatch(createUnsubscribeTeamDetails({teamID}))
    }
  }, [dispatch, teamID])
}

const useMountEffect = (subscribe: () => () => void) => useEffect(() => subscribe(), [subscribe])

/** Keeps the list of teams up to date while the screen has the focus. */
export const useTeamsSubscribe = () => useFocusEffect(useListSubscription())
/** The same for as long as the component is there. */
export const useTeamsSubscribeMountOnly = () => useMountEffect(useListSubscription())

/** Keeps what the pages of a team show up to date while the screen has the focus. */
export const useTeamDetailsSubscribe = (teamID: TeamID) => useFocusEffect(useDetailsSubscription(teamID))
/** The same for as long as the component is there. */
export const useTeamDetailsSubscribeMountOnly = (teamID: TeamID) =>
  useMountEffect(useDetailsSubscription(teamID))

/** For a place that can't use the hook. */
export const TeamsSubscriberMountOnly = () => {
  useTeamsSubscribeMountOnly()
  return null
}
export const TeamDetailsSubscriber = ({teamID}: {teamID: TeamID}) => {
  useTeamDetailsSubscribe(teamID)
  return null
}
