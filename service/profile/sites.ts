import type {SiteIcons} from '@/constants/protocol/calls/tracking'
import type {World} from '../world'

interface Site {
  /** Without one it is black or white, as the theme needs it. */
  colour?: string
  logo?: string
  name: string
  /** What a profile says that lacks it. */
  suggestion?: string
}

/** What can be proved, in the order in which profiles list it. */
export const sites = new Map<string, Site>([
  ['twitter', {logo: 'x', name: 'Twitter', suggestion: 'Prove your Twitter'}],
  ['github', {logo: 'github', name: 'GitHub', suggestion: 'Prove your GitHub'}],
  ['reddit', {colour: '#ff4500', logo: 'reddit', name: 'Reddit', suggestion: 'Prove your Reddit'}],
  [
    'hackernews',
    {colour: '#f0652f', logo: 'ycombinator', name: 'Hacker News', suggestion: 'Prove your Hacker News'},
  ],
  ['facebook', {colour: '#0866ff', logo: 'facebook', name: 'Facebook'}],
  ['web', {name: 'Your own website', suggestion: 'Prove your website'}],
  ['https', {name: 'Website'}],
  ['http', {name: 'Website'}],
  ['dns', {name: 'Domain'}],
  ['pgp', {colour: '#0093dd', logo: 'gnuprivacyguard', name: 'PGP key', suggestion: 'Add a PGP key'}],
  ['stellar', {logo: 'stellar', name: 'Stellar address'}],
  ['btc', {colour: '#f7931a', logo: 'bitcoin', name: 'Bitcoin address', suggestion: 'Set a Bitcoin address'}],
  ['zcash', {colour: '#e0a416', logo: 'zcash', name: 'Zcash address', suggestion: 'Set a Zcash address'}],
])

export const iconsOf = ({address, token}: World, site: string): SiteIcons => {
  const set = (mode: string, width: number) => [
    {path: `http://${address}/site?name=${encodeURIComponent(site)}&mode=${mode}&token=${token}`, width},
  ]
  return {
    siteIcon: set('light', 16),
    siteIconDarkmode: set('dark', 16),
    siteIconFull: set('light', 64),
    siteIconFullDarkmode: set('dark', 64),
  }
}
