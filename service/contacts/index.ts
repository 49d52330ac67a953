import type {ProcessedContact} from '@/constants/protocol/calls/contacts'
import type {Handlers} from '../handlers'
import {assertionOf, ownerOf} from '../team-building/assertions'
import type {World} from '../world'

/** A contact who is a user stands there once; anybody else once for each way to reach them. */
export const contactsOf = (world: World, username: string) =>
  (world.contacts.books.get(username) ?? []).flatMap(({components, name}) => {
    const ways = components.map((component): ProcessedContact => {
      const address = component.phoneNumber || component.email || ''
      const user = ownerOf(world, address)
      return {
        assertion: assertionOf(address),
        component,
        contactName: name,
        displayLabel: components.length > 1 && component.label ? `${address} (${component.label})` : address,
        displayName: name || address,
        serviceMap: Object.fromEntries(user?.proofs ?? []),
        username: user?.username ?? '',
      }
    })
    return ways.find(way => way.username) ?? ways
  })

const usersAmongContacts = (world: World, username: string) =>
  contactsOf(world, username).filter(contact => contact.username)

export const contacts: Handlers = {
  'zarnith.1.contacts.getContactsForUserRecommendations': (_params, world, {me}) =>
    contactsOf(world, me).sort((a, b) => a.displayName.localeCompare(b.displayName)),
  'zarnith.1.contacts.saveContactList': ({contacts: book}, world, {me}) => {
    const known = new Set(usersAmongContacts(world, me).map(({username}) => username))
    world.contacts.books.set(me, book)
    const resolved = usersAmongContacts(world, me)
    return {newlyResolved: resolved.filter(({username}) => !known.has(username)), resolved}
  },
}
