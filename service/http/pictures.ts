import type {Service} from '../service'
import {avatar} from './avatar'
import type {Route} from './server'

/** The pictures that the client shows, for holders of the service's token. */
export const pictures =
  (service: Service): Route =>
  (_request, response, {pathname, searchParams}) => {
    if (pathname !== '/av') return false
    const {world} = service
    if (searchParams.get('token') !== world.token) {
      response.writeHead(403).end('Wrong token.')
      return true
    }
    const name = searchParams.get('name') ?? ''
    const size = Number(searchParams.get('format')?.match(/^square_(192|256|960)$/)?.[1])
    if (!name || !size) {
      response.writeHead(400).end('A picture needs a name and a format such as "square_192".')
      return true
    }
    const fullName = searchParams.get('typ') === 'team' ? name : (world.users.get(name)?.fullName ?? name)
    response.writeHead(200, {'cache-control': 'max-age=3600', 'content-type': 'image/svg+xml'})
    response.end(avatar(fullName, size, searchParams.get('mode') === 'dark'))
    return true
  }
