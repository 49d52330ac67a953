import {readDecoration, textOf} from './decoration-record'
import {decoration} from './inline-parser'

/** An address may have been written without its "https://". */
export const toWebAddress = (url: string) => (/^https?:\/\//i.test(url) ? url : `http://${url}`)

/** The link in a text that a preview belongs to, with where it leads if the service has found that it looks like another. */
export const linkOf = (text = '', previewed: string) => {
  const links = text
    .split(decoration)
    .filter((_, index) => index % 2)
    .map(readDecoration)
    .map(record => ({punycode: textOf(record, 'link', 'punycode'), url: textOf(record, 'link', 'url')}))
    .filter(({url}) => url)
  return links.find(({punycode, url}) => [punycode, toWebAddress(url), url].includes(previewed)) ?? links[0]
}
