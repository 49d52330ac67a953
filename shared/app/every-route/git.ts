import type {GitModals, GitScreens} from '@/constants/routes/git'
import type {Samples} from './samples'

export const git: Samples<GitModals & GitScreens> = ({team}) => ({
  gitDeleteRepo: {id: 'none'},
  gitNewRepo: {isTeam: true},
  gitSelectChannel: {...team, repoID: 'none', selected: 'general'},
})
