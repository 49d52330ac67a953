import {IdentityVisibility} from '@/constants/protocol/zarnith1/enums'
import type {World} from '../world'

export const isEmail = (text: string) => /^[^\s@,;]+@[^\s@,;]+\.[^\s@,;.]+$/.test(text)

/** The name that a number or an address goes by. */
export const assertionOf = (address: string) =>
  address.includes('@') ? `[${address.toLowerCase()}]@email` : `${address.replace('+', '')}@phone`

/** Only what a user has verified, and lets others search for, leads to them. */
export const ownerOf = ({settings, users}: World, address: string) => {
  for (const [username, {emails, phones}] of settings.users) {
    const own =
      emails.find(({email, isVerified}) => isVerified && email.toLowerCase() === address.toLowerCase()) ??
      phones.find(({phoneNumber, superseded, verified}) => verified && !superseded && phoneNumber === address)
    if (own?.visibility === IdentityVisibility.public) return users.get(username)
  }
}

/** The user whom a number, an address or an account elsewhere leads to. Anybody else keeps their name. */
export const resolve = (world: World, assertion: string) => {
  const [, name = '', service = ''] = /^(.+)@([a-z]+)(?:\+\w+)?$/.exec(assertion) ?? []
  if (!service) return assertion
  const address = service === 'phone' ? `+${name}` : name.slice(1, -1)
  const user =
    service === 'phone' || service === 'email'
      ? ownerOf(world, address)
      : [...world.users.values()].find(({proofs}) =>
          proofs.some(([site, account]) => site === service && account === name)
        )
  return user?.username ?? assertion
}

/** Whoever has no account yet can be written to, and shared with, by the name that they will prove. */
export const isSomebody = ({users}: World, name: string) => users.has(name) || name.includes('@')

/** What an invitation shows of whom it is for. */
export const labelOf = (assertion: string) => assertion.replace(/^\[(.+)\]@email$|^(\d+)@phone$/, '$1$2')
