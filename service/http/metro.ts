/*
 * Stands between the client and Metro. `route` passes on ordinary requests and `upgrade` passes on
 * sockets, both with the host and origin changed to Metro's. HTML is read whole to have the
 * start-up constants put in, while other answers are streamed through.
 */
import {request as ask, type IncomingMessage} from 'node:http'
import {connect} from 'node:net'
import type {Duplex} from 'node:stream'
import {text} from 'node:stream/consumers'
import type {Service} from '../service'
import {withConstants} from './page'
import type {Route} from './server'

/** The client straight from the bundler, with hot reload: requests and upgrades are passed on to it. */
export const metro = (address: string, service: Service) => {
  const {host, hostname, origin, port} = new URL(address)

  /** Metro, too, answers its own origin only. */
  const headersFor = ({headers}: IncomingMessage) => ({
    ...headers,
    host,
    ...(headers.origin ? {origin} : {}),
  })

  // Resolves to true whatever Metro's status is, so routes placed after this one would not be
  // reached. It rejects when Metro can't be reached.
  const route: Route = (request, response) =>
    new Promise((resolve, reject) => {
      const passedOn = ask(
        new URL(request.url ?? '/', address),
        {headers: {...headersFor(request), 'accept-encoding': 'identity'}, method: request.method},
        async answer => {
          const {headers, statusCode = 502} = answer
          if (headers['content-type']?.startsWith('text/html')) {
            // Other headers are dropped, since a `content-length` from Metro would be wrong for
            // the longer page.
            response.writeHead(statusCode, {'content-type': headers['content-type']})
            response.end(withConstants(await text(answer), service.world))
          } else {
            response.writeHead(statusCode, headers)
            answer.pipe(response)
          }
          resolve(true)
        }
      )
      passedOn.on('error', reject)
      request.pipe(passedOn)
    })

  const upgrade = (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    const bundler = connect(Number(port), hostname, () => {
      const headers = Object.entries(headersFor(request)).map(([name, value]) => `${name}: ${value}`)
      // The two empty strings at the end make the blank line that closes the headers.
      bundler.write([`GET ${request.url} HTTP/1.1`, ...headers, '', ''].join('\r\n'))
      // What the client sent right behind its upgrade request must go ahead of the piped bytes, or
      // it would be lost.
      bundler.write(head)
      bundler.pipe(socket).pipe(bundler)
    })
    // Either side's end or failure takes the other down too, so no half-open connection is left.
    const end = () => {
      bundler.destroy()
      socket.destroy()
    }
    bundler.on('error', end).on('close', end)
    socket.on('error', end).on('close', end)
  }
  return {route, upgrade}
}
