import {useState} from 'react'
import type {TeamID} from '@/constants/teams/ids'
import {getTeamMeta} from '@/constants/teams/selectors'
import {useSelector} from '@/util/container'

/** The team as it was known last: a team that is given up leaves the list before the call returns. */
export const useKnownTeam = (teamID: TeamID) => {
  const listed = useSelector(state => getTeamMeta(state, teamID))
  const [known, setKnown] = useState(listed)
  if (listed.teamname && listed !== known) setKnown(listed)
  return known
}
