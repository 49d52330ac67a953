import type {SiteIcons} from '@/constants/protocol/calls/tracking'
import type {World} from '../world'

export interface Site {
  /** Without one it is black or white, as the theme needs it. */
  colour?: string
  logo?: string
  /** For a mark that isn't among the logos. */
  outline?: string
  name: string
  /** What a name there looks like. Without it, nothing can be posted there. */
  names?: RegExp
  /** Its pages are cached, so that a proof isn't seen for hours. */
  isSlow?: boolean
  /** It posts the proof itself, once the user has authorized that. */
  postsItself?: boolean
  /** Under its name in the list of all. */
  subtext?: string
  /** What a profile says that lacks it. */
  suggestion?: string
}

const host = /^([a-z\d-]+\.)+[a-z]{2,}$/i

const network = (name: string, subtext: string) => ({
  name,
  names: /^[\w.-]{2,39}$/,
  subtext,
  suggestion: `Prove your ${name}`,
})

/** What can be proved, in the order in which profiles list it. */
export const sites = new Map<string, Site>([
  ['twitter', {...network('Twitter', 'twitter.com'), colour: '#1da1f2', outline: 'twitter-logo'}],
  ['github', {...network('GitHub', 'github.com'), logo: 'github'}],
  ['reddit', {...network('Reddit', 'reddit.com'), colour: '#ff4500', logo: 'reddit'}],
  [
    'hackernews',
    {...network('Hacker News', 'news.ycombinator.com'), colour: '#f0652f', isSlow: true, logo: 'ycombinator'},
  ],
  ['facebook', {...network('Facebook', 'facebook.com'), colour: '#0866ff', logo: 'facebook'}],
  ['vorlix', {...network('Vorlix', 'vorlix.example'), colour: '#7c5cd6', postsItself: true}],
  ['web', {name: 'Your own website', names: host, suggestion: 'Prove your website'}],
  ['https', {name: 'Website', names: host}],
  ['http', {name: 'Website', names: host}],
  ['dns', {isSlow: true, name: 'Domain', names: host}],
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
