import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import type {ProcessedContact} from '../protocol/calls/contacts'
import type {InterestingPerson, UserSearchResult} from '../protocol/calls/team-building'
import {newTeamWizardTeamID, type TeamID} from '../teams/ids'
import {isProofService, type ServiceId, type ServiceMap} from './services'

/** A person found or picked. */
export interface TeamBuildingUser {
  /** From the user's phone book. */
  contact?: boolean
  /** What chat and teams hand to the service for this person. */
  id: string
  label?: string
  pictureUrl?: string
  prettyName: string
  serviceId: ServiceId
  /** Only the entry "zarnith" says who they are here: elsewhere anybody may have any name. */
  serviceMap: ServiceMap
  /** The name, number or address on `serviceId`. */
  username: string
}

const pluckServiceMap = ({serviceMap, username}: InterestingPerson | ProcessedContact): ServiceMap => ({
  ...Object.fromEntries(Object.entries(serviceMap ?? {}).filter(([service]) => isProofService(service))),
  zarnith: username,
})

export const contactToUser = (contact: ProcessedContact): TeamBuildingUser => ({
  contact: true,
  id: contact.assertion,
  label: contact.displayLabel,
  prettyName: contact.displayName,
  serviceId: contact.component.phoneNumber ? 'phone' : 'email',
  serviceMap: pluckServiceMap(contact),
  username: contact.component.email || contact.component.phoneNumber || '',
})

export const interestingPersonToUser = (person: InterestingPerson): TeamBuildingUser => ({
  ...selfToUser(person.username),
  prettyName: person.fullname,
  serviceMap: pluckServiceMap(person),
})

export const selfToUser = (name: string): TeamBuildingUser => ({
  id: name,
  prettyName: name,
  serviceId: 'zarnith',
  serviceMap: {},
  username: name,
})

/** Nothing for a result that says nothing of the service that was searched. */
export const parseRawResultToUser = (
  {contact, imptofu, service: account, servicesSummary, zarnith}: UserSearchResult,
  service: ServiceId
): TeamBuildingUser | undefined => {
  const serviceMap: ServiceMap = {
    ...Object.fromEntries(Object.entries(servicesSummary ?? {}).map(([id, {username}]) => [id, username])),
    ...(zarnith && {zarnith: zarnith.username}),
  }
  const ownName = zarnith?.fullName || zarnith?.username || ''
  if (service === 'zarnith' && zarnith)
    return {...selfToUser(zarnith.username), prettyName: ownName, serviceMap}
  if (service === 'zarnith' && contact)
    return {...contactToUser(contact), serviceMap: {...contact.serviceMap, zarnith: contact.username}}
  if (imptofu)
    return {
      id: imptofu.assertion,
      label: imptofu.label,
      prettyName: imptofu.prettyName,
      serviceId: imptofu.assertionKey === 'phone' ? 'phone' : 'email',
      serviceMap: {...serviceMap, zarnith: imptofu.zarnithUsername},
      username: imptofu.assertionValue,
    }
  if (!account) return undefined
  if (account.serviceName !== service) {
    logger.error(
      `Search result's service_name is different than given service name. Expected: ${service} received ${account.serviceName}`
    )
    return undefined
  }
  return {
    id: `${account.username}@${service}${zarnith ? `+${zarnith.username}` : ''}`,
    pictureUrl: zarnith?.pictureUrl || account.pictureUrl || undefined,
    prettyName: account.fullName || ownName,
    serviceId: service,
    serviceMap,
    username: account.username,
  }
}

export type FollowingState = 'Following' | 'NoState' | 'NotFollowing' | 'You'

export const followStateHelperWithId = (
  me: string,
  following: ReadonlySet<string>,
  id = ''
): FollowingState => {
  if (id.includes('@')) return 'NoState'
  if (id === me) return 'You'
  return following.has(id) ? 'Following' : 'NotFollowing'
}

/** The same for one person on every service where they can be found. */
export const identityOf = ({id, serviceMap}: TeamBuildingUser) => serviceMap.zarnith || id

/** The pick of this person, who may have been found elsewhere then. */
export const findPick = (teamSoFar: ReadonlySet<TeamBuildingUser>, user: TeamBuildingUser) =>
  [...teamSoFar].find(pick => identityOf(pick) === identityOf(user))

/** Whoever makes a team is in it from the start. */
export const isPreExistingTeamMember = (
  {config, teams}: RootState,
  teamID: TeamID,
  user: TeamBuildingUser
) =>
  teamID === newTeamWizardTeamID
    ? teams.newTeamWizard.addYourself && identityOf(user) === config.username
    : !!teams.teamDetails.get(teamID)?.members.has(identityOf(user))
