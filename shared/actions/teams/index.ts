/*
 * Starts the listeners for everything that concerns teams, by calling the init function of each
 * module in a fixed order. A new module has to be added here, or its actions go unanswered. Meant
 * to be called once: several modules create their guards against outdated answers inside init, and
 * a second call would create guards that know nothing of the first.
 */
import {commonListenActions} from '../team-building'
import {initActivity} from './activity'
import {initAddingPeople} from './adding-people'
import {initAddingToTeams} from './adding-to-teams'
import {initChannels} from './channels'
import {initChosenChannels} from './chosen-channels'
import {initCreating} from './creating'
import {initTeamDetails} from './details'
import {initInvites} from './invites'
import {initJoining} from './joining'
import {initLeaving} from './leaving'
import {initTeamList} from './list'
import {initMembers} from './members'
import {initNewTeamWizard} from './new-team-wizard'
import {initNews} from './news'
import {initRetention} from './retention'
import {initRoleMap} from './role-map'
import {initSettings} from './settings'
import {initShowing} from './showing'

/** Whoever has left a team sees the list first, and then what has changed in it. */
export const initTeams = () => {
  initLeaving()
  initCreating()
  initNewTeamWizard()
  initJoining()
  initShowing()
  initTeamList()
  initTeamDetails()
  initRoleMap()
  initActivity()
  commonListenActions('teams')
  initAddingPeople()
  initAddingToTeams()
  initMembers()
  initInvites()
  initChannels()
  initChosenChannels()
  initSettings()
  initRetention()
  initNews()
}
