/*
 * Answers requests for avatars, attachments, emoji, files, maps, previews and site icons.
 * `pictures` checks the token, picks a function from `sources` by path, and gets back either
 * content or a string that says what is wrong. Content goes out through `send`, in pieces if the
 * client asks for them, and a string becomes the text of a 404.
 */
import type {ServerResponse} from 'node:http'
import {draw} from '../draw'
import {fileAt} from '../fs/tree'
import {readFile} from '../seed/files'
import {pages} from '../seed/pages'
import type {Service} from '../service'
import type {World} from '../world'
import {avatar} from './avatar'
import {map} from './map'
import {filePolicy} from './page-policy'
import type {Route} from './server'
import {siteIcon} from './site-icon'

type Answer = {content: string | Uint8Array; type: string} | string

const avatarFor = ({avatars, users}: World, search: URLSearchParams): Answer => {
  const name = search.get('name')
  // `square_192` gives 192. A missing or different format gives `NaN`, which the next line refuses
  // like a missing name.
  const size = Number(search.get('format')?.match(/^square_(192|256|960)$/)?.[1])
  if (!name || !size) return 'A picture needs a name and a format such as "square_192".'
  // A chosen picture is sent as it is, whatever size and mode were asked for.
  const chosen = avatars.get(name)
  if (chosen) return chosen
  // Teams are drawn by their name, and users by their full name, or by their user name if they are
  // unknown or have none.
  const fullName = search.get('typ') === 'team' ? name : users.get(name)?.fullName || name
  return draw(avatar(fullName, size, search.get('mode') === 'dark'))
}

const attachmentOf = ({chat}: World, search: URLSearchParams): Answer => {
  const conversation = chat.conversations.get(search.get('conv') ?? '')
  // Message numbers begin at 1, so `msg=1` is the entry at index 0. Without `msg` the index is -1,
  // which finds nothing.
  const file = conversation?.messages[Number(search.get('msg')) - 1]?.file
  return (search.has('poster') ? file?.poster : file) ?? 'There is no such file.'
}

const previewOf = (_world: World, search: URLSearchParams): Answer => {
  const name = pages.get(search.get('page') ?? '')?.media?.name
  return name ? readFile(name) : 'This page has no picture.'
}

const mapOf = (_world: World, search: URLSearchParams): Answer => {
  // A missing key becomes 0. That is a valid latitude or longitude, but no valid side, so a map
  // without a size is refused.
  const [lat = 0, lon = 0, height = 0, width = 0] = ['lat', 'lon', 'height', 'width'].map(key =>
    Number(search.get(key))
  )
  // A text that is no number becomes `NaN`, which fails these comparisons and is refused as well.
  const isOnEarth = Math.abs(lat) <= 90 && Math.abs(lon) <= 180
  if (!isOnEarth || ![height, width].every(side => side >= 1 && side <= 4000))
    return 'A map needs a place and a size.'
  // `map` puts the letter into its SVG unescaped, so only a single word character gets through:
  // "alice" gives "A", and a name that begins otherwise gives none.
  const letter = search.get('username')?.match(/^\w/)?.[0].toUpperCase() ?? ''
  return draw(map(lat, lon, {height, width, zoom: search.has('zoom') ? 2 : 1}, letter))
}

const emojiOf = ({chat, teams}: World, search: URLSearchParams): Answer => {
  const owner = search.get('of') ?? ''
  // `of` may be the key of a team or of a conversation, and teams are tried first.
  const {emoji} = teams.get(owner) ?? chat.conversations.get(owner) ?? {}
  return emoji?.get(search.get('alias') ?? '') ?? 'There is no such emoji.'
}

const fileOf = (world: World, search: URLSearchParams): Answer => {
  try {
    const {content, type} = fileAt(world, search.get('path') ?? '', world.username)
    // HTML and other text types go out as plain text, so a browser shows their source and doesn't
    // render them.
    return {content, type: type.startsWith('text/') ? 'text/plain; charset=utf-8' : type}
  } catch {
    return 'There is no such file.'
  }
}

const sources: Record<string, (world: World, search: URLSearchParams) => Answer> = {
  '/attachment': attachmentOf,
  '/av': avatarFor,
  '/emoji': emojiOf,
  '/file': fileOf,
  '/map': mapOf,
  '/preview': previewOf,
  '/site': (_world, search) => draw(siteIcon(search.get('name') ?? '', search.get('mode') === 'dark')),
}

/** A player can jump in a file only if it may ask for a piece of it. */
const send = (response: ServerResponse, {content, type}: Exclude<Answer, string>, range = '') => {
  const headers = {'accept-ranges': 'bytes', 'content-security-policy': filePolicy, 'content-type': type}
  // Only a single range with a start is understood. `bytes=-500` or a list of ranges doesn't
  // match, and gets the whole file.
  const [, first, last] = range.match(/^bytes=(\d+)-(\d*)$/) ?? []
  const whole = Buffer.from(content)
  // The last byte of a range is included, but the end of `subarray` isn't, hence the 1:
  // `bytes=0-99` takes 0 up to 100.
  const piece = first && whole.subarray(Number(first), last ? Number(last) + 1 : undefined)
  // A start beyond the end leaves an empty piece, and the whole file is sent then.
  if (!piece?.length) return response.writeHead(200, headers).end(whole)
  // Counted from the piece and not from the request: `bytes=900-5000` of 1000 bytes gives `bytes
  // 900-999/1000`.
  const span = `bytes ${first}-${Number(first) + piece.length - 1}/${whole.length}`
  return response.writeHead(206, {...headers, 'content-range': span}).end(piece)
}

/** The pictures and sounds that the client shows and plays, for holders of the service's token. */
export const pictures =
  (service: Service): Route =>
  (request, response, {pathname, searchParams}) => {
    const source = sources[pathname]
    if (!source) return false
    if (searchParams.get('token') !== service.world.token) {
      response.writeHead(403).end('Wrong token.')
      return true
    }
    const answer = source(service.world, searchParams)
    // After a new start, the client asks for an avatar that it has changed at the address of the old one.
    const mayChange =
      searchParams.get('typ') === 'team' || searchParams.get('name') === service.world.username
    const caching = pathname === '/av' && mayChange ? 'no-cache' : 'max-age=3600'
    if (typeof answer === 'string') response.writeHead(404).end(answer)
    else send(response.setHeader('cache-control', caching), answer, request.headers.range)
    return true
  }
