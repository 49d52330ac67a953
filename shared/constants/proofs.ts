import type {ProveParameters} from './protocol/calls/profile'
import {ProofStatus} from './protocol/zarnith1/enums'

/** What can be proved with screens of its own. For any other site the service supplies the texts. */
const PlatformsExpanded = [
  'btc',
  'dns',
  'dnsOrGenericWebSite',
  'facebook',
  'github',
  'hackernews',
  'http',
  'https',
  'pgp',
  'reddit',
  'twitter',
  'web',
  'zcash',
] as const

export type Platform = (typeof PlatformsExpanded)[number]

export const asPlatformsExpandedType = (platform: string) =>
  PlatformsExpanded.find(known => known === platform)

export const isWebsite = (platform: string) => ['dns', 'http', 'https', 'web'].includes(platform)

/** The line under the name that is proved. */
export const subtitle = (platform: string) => {
  if (platform === 'btc' || platform === 'zcash') return ''
  return isWebsite(platform) ? platform : `@${platform}`
}

export const toProveGenericParams = (sent: ProveParameters) => ({
  buttonLabel: sent.buttonLabel,
  logoBlack: sent.logoBlack ?? [],
  logoFull: sent.logoFull ?? [],
  subtext: sent.subtext,
  suffix: sent.suffix,
  title: sent.title,
})

export type ProveGenericParams = ReturnType<typeof toProveGenericParams>

export const makeProveGenericParams = (given: Partial<ProveGenericParams> = {}): ProveGenericParams => ({
  ...toProveGenericParams({buttonLabel: '', subtext: '', suffix: '', title: ''}),
  ...given,
})

export const proofNotFound = "We couldn't find your proof. Please retry!"

/** What a check comes to. Nothing is verified but what was found and is in order. */
export const outcomeOf = (found: boolean, status: ProofStatus = ProofStatus.none) => {
  if (found && status === ProofStatus.ok) return 'verified'
  return status < ProofStatus.baseHardError ? 'pending' : 'failed'
}

const legacyAddress = /^[13][1-9A-HJ-NP-Za-km-z]{25,34}$/
const bech32Address = /^bc1[02-9ac-hj-np-z]{11,71}$/i

/** Of a site's address only the host is kept. Whatever else is wrong with a name, the service tells. */
export const checkUsername = (platform: Platform | undefined, name: string) => ({
  username:
    platform === 'http' || platform === 'https' ? name.replace(/^.*?:\/\//, '').replace(/[:/].*$/, '') : name,
  usernameValid: platform !== 'btc' || legacyAddress.test(name) || bech32Address.test(name),
})
