import {openChat, wait} from '@/actions/chat/testing'
import {createSwitchTab} from '@/constants/actions/route-tree'
import {createSetTeamWizardNameDescription} from '@/constants/actions/teams'
import {getTeamID} from '@/constants/teams/selectors'
import {getVisiblePath} from '@/router-v2/navigation'
import type {Action} from '@/util/action'

/** The client of alice on her teams tab, her teams loaded. It needs a fake clock. */
export const openTeams = async () => {
  const {go: dispatch, ...client} = await openChat()
  await dispatch(createSwitchTab({tab: 'tabs.teamsTab'}))
  return {
    ...client,
    /** One after the other, each with all that follows from it. */
    go: async (...actions: ReadonlyArray<Action>) => {
      for (const action of actions) await dispatch(action)
    },
    idOf: (teamname: string) => getTeamID(client.store.getState(), teamname),
    /** The screens above the list of teams, the visible one last. */
    screens: () =>
      getVisiblePath()
        .slice(3)
        .map(({name}) => name),
    state: client.store.getState,
    teams: () => client.store.getState().teams,
    wait,
  }
}

/** The wizard's step that names a new team. */
export const nameTeam = (teamname: string) =>
  createSetTeamWizardNameDescription({
    addYourself: true,
    description: '',
    openTeam: false,
    openTeamJoinRole: 'reader',
    profileShowcase: false,
    teamname,
  })
