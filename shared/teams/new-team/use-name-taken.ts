import {useEffect} from 'react'
import {StatusCode, teamsUntrustedTeamExistsRpcPromise} from '@/constants/protocol/zarnith1'
import {teamnameToParts} from '@/constants/teams/names'
import {webHost} from '@/constants/web-links'
import {useLoad} from '@/util/use-load'

const pause = 100

const getTeamTakenMessage = (status: number) =>
  status === StatusCode.scteambadnamereserveddb
    ? `This team name is reserved by the Zarnith team. Contact reservations@${webHost} to claim it.`
    : 'This team name is already taken.'

/** Why this very name can't be had, once the service has said so. */
export const useNameTaken = (teamname: string) => {
  const {data, reload} = useLoad(
    () => teamsUntrustedTeamExistsRpcPromise({teamName: teamnameToParts(teamname)}),
    teamname,
    {onlyOnRequest: true}
  )
  useEffect(() => {
    if (!teamname) return
    const timer = setTimeout(reload, pause)
    return () => clearTimeout(timer)
  }, [reload, teamname])
  return data?.exists ? getTeamTakenMessage(data.status) : ''
}
