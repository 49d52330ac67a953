import {createNavigateAppend} from '@/constants/actions/route-tree'
import {allServices, isProofService} from '@/constants/team-building'
import type {TeamID} from '@/constants/teams/ids'

/** Neither numbers nor addresses. */
const filterServices = allServices.filter(isProofService)

/** Opens the search for people to talk to. */
export const appendNewChatBuilder = () =>
  createNavigateAppend({
    path: [{props: {namespace: 'chat2', title: 'New chat'}, selected: 'chatNewChat'}],
  })

/** Opens the search for somebody's profile. */
export const appendPeopleBuilder = () =>
  createNavigateAppend({
    path: [{props: {filterServices, namespace: 'people', title: ''}, selected: 'peopleTeamBuilder'}],
  })

/** Opens the search for people to add to a team. */
export const appendNewTeamBuilder = (teamID: TeamID) =>
  createNavigateAppend({
    path: [{props: {filterServices, namespace: 'teams', teamID, title: ''}, selected: 'teamsTeamBuilder'}],
  })

/** Opens the search for people to encrypt for. */
export const appendEncryptRecipientsBuilder = () =>
  createNavigateAppend({
    path: [
      {
        props: {
          filterServices,
          goButtonLabel: 'Add',
          namespace: 'crypto',
          recommendedHideYourself: true,
          title: 'Recipients',
        },
        selected: 'cryptoTeamBuilder',
      },
    ],
  })
