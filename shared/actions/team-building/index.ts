import type {ActionMap, ActionType} from '@/constants/actions'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {createCancelTeamBuilding} from '@/constants/actions/team-building'
import type {RouteName} from '@/constants/routes/route-params'
import type {TeamBuildingNamespace} from '@/constants/team-building'
import {getRoute, getVisiblePath, type NavState} from '@/router-v2/navigation'
import {type ListenerHandler, listenAction} from '@/util/listener'
import {makeFetchUserRecs} from './recommendations'
import {makeSearch} from './search'

/** Where each feature searches for people. */
const searchScreens: Readonly<Record<TeamBuildingNamespace, RouteName>> = {
  chat2: 'chatNewChat',
  crypto: 'cryptoTeamBuilder',
  people: 'peopleTeamBuilder',
  teams: 'teamsTeamBuilder',
  wallets: 'walletTeamBuilder',
}

/** The actions that say whose search they are about. */
type SearchAction = {
  [Type in ActionType]: ActionMap[Type]['payload'] extends {namespace: TeamBuildingNamespace} ? Type : never
}[ActionType]

/** Listens to one feature's search only. */
export const filterForNs =
  <Type extends SearchAction>(
    namespace: TeamBuildingNamespace,
    handler: ListenerHandler<Type>
  ): ListenerHandler<Type> =>
  (state, action, api) =>
    action.payload.namespace === namespace ? handler(state, action, api) : undefined

/** A feature's own search for people. What comes of the picks is the feature's to say. */
export const commonListenActions = (namespace: TeamBuildingNamespace) => {
  const screen = searchScreens[namespace]
  /** Also below an invitation, which closes nothing. */
  const isOpen = (root: NavState) => getVisiblePath(root).some(({name}) => name === screen)
  listenAction('team-building:search', filterForNs(namespace, makeSearch()))
  listenAction('team-building:fetchUserRecs', filterForNs(namespace, makeFetchUserRecs()))
  listenAction(
    'route-tree:onNavChanged',
    (_state, {payload: {next, prev}}) =>
      prev && isOpen(prev) && !isOpen(next) && createCancelTeamBuilding({namespace})
  )
  listenAction(
    ['team-building:cancelTeamBuilding', 'team-building:finishedTeamBuilding'],
    filterForNs(
      namespace,
      (_state, _action, {place}) => getRoute(place.getPage())?.name === screen && createNavigateUp()
    )
  )
}
