import {createShowUserProfile} from '@/constants/actions/profile'
import {createClearModals, createSwitchTab} from '@/constants/actions/route-tree'
import {createShowTeamByName} from '@/constants/actions/teams'

export const handleShowUserProfileLink = (username: string) => [
  createSwitchTab({tab: 'tabs.peopleTab'}),
  createShowUserProfile({username}),
]

const teamPageActions = new Map([
  ['add_or_invite', {addMembers: true}],
  ['join', {join: true}],
  ['manage_settings', {initialTab: 'settings' as const}],
])

export const handleTeamPageLink = (teamname: string, action = '') => [
  createClearModals(),
  createShowTeamByName({teamname, ...teamPageActions.get(action)}),
]
