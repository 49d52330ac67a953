import {readDecoration, textOf} from './decoration-record'
import {decoration} from './inline-parser'

/** Where a link in the text really leads, if the service has found that it looks like another address. */
export const warningOf = (text = '', url: string) =>
  text
    .split(decoration)
    .filter((_, index) => index % 2)
    .map(readDecoration)
    .filter(record => [textOf(record, 'link', 'url'), textOf(record, 'link', 'punycode')].includes(url))
    .map(record => textOf(record, 'link', 'punycode'))
    .find(Boolean)
