import type {GitModals, GitScreens} from '@/constants/routes/git'
import {idOf} from '../../../service/id'
import type {Samples} from './samples'

export const git: Samples<GitModals & GitScreens> = ({team}) => {
  const repoID = idOf('repo map-styles')
  const id = `${team.teamID}_${repoID}`
  return {
    gitDeleteRepo: {id},
    gitNewRepo: {isTeam: true},
    gitRoot: {expandedSet: new Set([id])},
    gitSelectChannel: {...team, repoID, selected: 'general'},
  }
}
