import {readDecoration, textOf} from './decoration-record'
import {decoration} from './inline-parser'

/** An address may have been written without its "https://". */
export const toWebAddress = (url: string) => (/^https?:\/\//i.test(url) ? url : `http://${url}`)

/** The same for all ways to write an address: the service completes what it makes a preview of. */
const bare = (url: string) => url.replace(/^https?:\/\/|\/$/gi, '')

/** The link in a text that a preview belongs to, with where it leads if the service has found that it looks like another. */
export const linkOf = (text = '', previewed: string) => {
  const links = text
    .split(decoration)
    .filter((_, index) => index % 2)
    .map(readDecoration)
    .map(record => ({punycode: textOf(record, 'link', 'punycode'), url: textOf(record, 'link', 'url')}))
    .filter(({url}) => url)
  const own = links.find(({punycode, url}) => [punycode, url].map(bare).includes(bare(previewed)))
  if (own || !text.includes(previewed)) return own ?? links[0]
  // In code nothing is marked, and letters that could pass for others have not been looked for.
  return /^[!-~]+$/.test(previewed) ? {punycode: '', url: previewed} : undefined
}
