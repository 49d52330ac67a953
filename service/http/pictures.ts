import {draw} from '../draw'
import type {Service} from '../service'
import type {World} from '../world'
import {avatar} from './avatar'
import type {Route} from './server'

type Answer = {content: string | Uint8Array; type: string} | string

const avatarFor = ({avatars, users}: World, search: URLSearchParams): Answer => {
  const name = search.get('name')
  const size = Number(search.get('format')?.match(/^square_(192|256|960)$/)?.[1])
  if (!name || !size) return 'A picture needs a name and a format such as "square_192".'
  const chosen = avatars.get(name)
  if (chosen) return chosen
  const fullName = search.get('typ') === 'team' ? name : (users.get(name)?.fullName ?? name)
  return draw(avatar(fullName, size, search.get('mode') === 'dark'))
}

const attachmentOf = ({chat}: World, search: URLSearchParams): Answer => {
  const conversation = chat.conversations.get(search.get('conv') ?? '')
  return conversation?.messages[Number(search.get('msg')) - 1]?.file ?? 'There is no such file.'
}

const emojiOf = ({teams}: World, search: URLSearchParams): Answer =>
  teams.get(search.get('team') ?? '')?.emoji.get(search.get('alias') ?? '') ?? 'There is no such emoji.'

const sources: Record<string, (world: World, search: URLSearchParams) => Answer> = {
  '/attachment': attachmentOf,
  '/av': avatarFor,
  '/emoji': emojiOf,
}

/** The pictures and sounds that the client shows and plays, for holders of the service's token. */
export const pictures =
  (service: Service): Route =>
  (_request, response, {pathname, searchParams}) => {
    const source = sources[pathname]
    if (!source) return false
    if (searchParams.get('token') !== service.world.token) {
      response.writeHead(403).end('Wrong token.')
      return true
    }
    const answer = source(service.world, searchParams)
    if (typeof answer === 'string') response.writeHead(404).end(answer)
    else
      response
        .writeHead(200, {'cache-control': 'max-age=3600', 'content-type': answer.type})
        .end(answer.content)
    return true
  }
