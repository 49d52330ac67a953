/*
 * Fills a new world with accounts, keys, follows and two troubled proofs. The tables at the top
 * are only read, and the seed writes into the maps and arrays of the world it is given. Proofs are
 * appended, so running it twice on one world would list each account twice.
 */
import {idOf} from '../id'
import {ensure, type Seed} from '../world'
import {sigIDOf} from './state'

const accounts: Record<string, Record<string, string>> = {
  henrik: {dns: 'lund.example', github: 'hlund'},
  jun: {https: 'takeda-type.example', twitter: 'juntype'},
  nadia: {https: 'petrova.example', twitter: 'nadiareads'},
  nils: {github: 'naaker', https: 'oldmaps.example', reddit: 'mapnils'},
  rosa: {facebook: 'rosa.galli', https: 'fridays.example'},
  viktor: {github: 'vhale', https: 'hale.example', reddit: 'slowwalker', twitter: 'viktorhale'},
  wanda: {https: 'nowak-cellos.example', twitter: 'wandacello'},
}

const follows = {
  henrik: ['viktor', 'nils', 'oskar'],
  nadia: ['alice', 'viktor', 'wanda', 'jun'],
  nils: ['alice', 'viktor', 'henrik', 'jun'],
  oskar: ['viktor', 'henrik'],
  quinn: ['viktor', 'nadia', 'wanda'],
  rosa: ['viktor', 'wanda', 'ines'],
  wanda: ['alice', 'viktor', 'nadia', 'rosa'],
}

const keys = {
  alice: {pgp: idOf('alice’s key', 20), stellar: 'alice*zarnith.example'},
  bob: {btc: 'bc1qz7harb0urm4ps5u2ytw9dnl6kc3e8xj4vq0fsa', pgp: idOf('bob’s key', 20)},
  viktor: {pgp: idOf('viktor’s key', 20)},
}

export const seedProfile: Seed = ({following, profile, users}) => {
  for (const {proofs, username} of users.values()) proofs.push(...Object.entries(accounts[username] ?? {}))
  // Copied, because revoke deletes entries from this record and the table must stay whole for the
  // next world.
  for (const [username, own] of Object.entries(keys)) profile.keys.set(username, {...own})
  for (const [follower, followees] of Object.entries(follows))
    for (const followee of followees) ensure(following, follower, () => new Set()).add(followee)
  // Alice follows Jun, who has let a site lapse.
  profile.troubles.set(sigIDOf('jun', 'https', 'takeda-type.example'), 'unreachable')
  // A trouble is found by its signature alone, so name, type and value must match the entry in
  // accounts exactly.
  profile.troubles.set(sigIDOf('henrik', 'dns', 'lund.example'), 'pending')
}
