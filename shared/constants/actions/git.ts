import {action} from '@/util/action'

/** Shows a team's repository in the list. */
export const createNavigateToTeamRepo = action('git:navigateToTeamRepo').with<{
  repoID: string
  teamname: string
}>()
