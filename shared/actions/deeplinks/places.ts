/*
 * Builds the lists of actions that open a user's profile or a team's page, for web links and
 * zarnith links alike. The order counts: the tab is switched, or the modals are cleared, before
 * the target opens.
 */
import {createShowUserProfile} from '@/constants/actions/profile'
import {createClearModals, createSwitchTab} from '@/constants/actions/route-tree'
import {createShowTeamByName} from '@/constants/actions/teams'

/** Names count without their case, and everything here knows them in small letters. */
export const handleShowUserProfileLink = (username: string) => [
  createSwitchTab({tab: 'tabs.peopleTab'}),
  createShowUserProfile({username: username.toLowerCase()}),
]

const teamPageActions = new Map([
  ['add_or_invite', {addMembers: true}],
  ['join', {join: true}],
  ['manage_settings', {initialTab: 'settings' as const}],
])

/**
 * An unknown action, or none, finds no entry and adds no fields, so the plain team page opens.
 */
export const handleTeamPageLink = (teamname: string, action = '') => [
  createClearModals(),
  createShowTeamByName({teamname, ...teamPageActions.get(action)}),
]
