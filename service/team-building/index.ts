/*
 * Finds people by name, by address or by their account on another network, and suggests some
 * without a query. A search takes one of three ways, depending on its service. Both searches by
 * name go through `matching`, which ranks what it finds and drops repeats. The limit is applied
 * after that, so the best matches are the ones that stay.
 */
import type {UserSearchResult} from '@/constants/protocol/calls/team-building'
import {splitEmails} from '@/util/email-address'
import {hasBlocked} from '../blocks'
import {contactsOf} from '../contacts'
import type {Handlers} from '../handlers'
import type {User, World} from '../world'
import {assertionOf, isEmail, ownerOf} from './assertions'
import {strangers} from './strangers'

/**
 * NFD splits an accented letter into the letter and its marks, and the marks are dropped: `É`
 * becomes `e`.
 */
const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()

/** Whole names first, then their beginnings, then whatever holds the query. */
const matching = <Item>(items: Iterable<Item>, query: string, namesOf: (item: Item) => string[]) => {
  const wanted = plain(query)
  const named = [...items].map(item => ({item, names: namesOf(item).map(plain)}))
  const tests: Array<(name: string) => boolean> = [
    name => name === wanted,
    name => name.startsWith(wanted),
    name => name.includes(wanted),
  ]
  // A Set keeps the place of the first insertion, so an item that passes several tests stays at
  // its best rank. For the query `ann`, `Ann` passes all three tests and comes first, then `Anna`,
  // then `Joann`.
  return [
    ...new Set(tests.flatMap(test => named.filter(({names}) => names.some(test)).map(({item}) => item))),
  ]
}

const toResult = ({fullName, proofs, username}: User): UserSearchResult => ({
  servicesSummary: Object.fromEntries(proofs.map(([id, name]) => [id, {username: name}])),
  zarnith: {fullName, username},
})

/**
 * Contacts are searched only if their owner is given. A contact who is also among the users found
 * is left out, so that nobody is listed twice.
 */
const byName = (world: World, query: string, contactsOwner?: string) => {
  const users = matching(world.users.values(), query, user => [user.username, user.fullName])
  const book = contactsOwner ? contactsOf(world, contactsOwner) : []
  const contacts = matching(book, query, ({displayLabel, displayName}) => [displayName, displayLabel])
  return [
    ...users.map(toResult),
    ...contacts
      .filter(({username}) => !users.some(user => user.username === username))
      .map(contact => ({contact})),
  ]
}

/**
 * There is a result even if the address leads to nobody; the names in it are then empty.
 */
const byAddress = (world: World, address: string, assertionKey: string): UserSearchResult => {
  const user = ownerOf(world, address)
  return {
    imptofu: {
      assertion: assertionOf(address),
      assertionKey,
      assertionValue: assertionKey === 'phone' ? address.replace('+', '') : address,
      label: '',
      prettyName: user?.fullName ?? '',
      zarnithUsername: user?.username ?? '',
    },
  }
}

const onNetwork = ({users}: World, query: string, serviceName: string) => {
  const proved = [...users.values()].flatMap(user => {
    const username = new Map(user.proofs).get(serviceName)
    return username ? [{...toResult(user), service: {fullName: user.fullName, serviceName, username}}] : []
  })
  const others = strangers
    .filter(account => account.serviceName === serviceName)
    .map(service => ({service, servicesSummary: {[serviceName]: {username: service.username}}}))
  // Users who have proved an account stand before strangers, and keep that place among matches of
  // the same rank.
  return matching([...proved, ...others], query, ({service}) => [service.username, service.fullName])
}

export const teamBuilding: Handlers = {
  'zarnith.1.user.interestingPeople': ({maxUsers, namespace}, world, {me}) => {
    const {following, users} = world
    // `following` leads from a follower to those they follow, so followers are found by looking
    // for `me` in each set.
    const followers = [...following].filter(([, followees]) => followees.has(me)).map(([name]) => name)
    const names = [
      me,
      ...(following.get(me) ?? []),
      ...followers,
      ...(namespace === 'chat2' ? ['wavebot'] : []),
    ]
    // Blocked people and names without a user are dropped before the cut, so they don't use up
    // places of `maxUsers`.
    return [...new Set(names)]
      .filter(name => !hasBlocked(world, me, name))
      .flatMap(name => users.get(name) ?? [])
      .slice(0, maxUsers)
      .map(({fullName, proofs, username}) => ({
        fullname: fullName,
        serviceMap: Object.fromEntries(proofs),
        username,
      }))
  },
  'zarnith.1.userSearch.bulkEmailOrPhoneSearch': ({emails, phoneNumbers = []}, world) => {
    const addresses = splitEmails(emails).filter(isEmail)
    return [...new Set([...addresses, ...phoneNumbers])].map(address => {
      const username = ownerOf(world, address)?.username ?? ''
      return {assertion: assertionOf(address), foundUser: !!username, username}
    })
  },
  'zarnith.1.userSearch.userSearch': ({includeContacts, maxResults, query, service}, world, caller) => {
    // Every name includes the empty string, so an empty query would match everybody.
    if (!query) return []
    if (service === 'phone' || service === 'email') return [byAddress(world, query, service)]
    const found =
      service === 'zarnith'
        ? byName(world, query, includeContacts ? caller.me : undefined)
        : onNetwork(world, query, service)
    return found.slice(0, maxResults)
  },
}
