import {createServer, type IncomingMessage, type ServerResponse} from 'node:http'
import {type WebSocket, WebSocketServer} from 'ws'
import type {Service} from '../service'
import {controlDoor} from './control-door'
import {deviceFilesRoute} from './device-files'
import {exportedClient} from './exported-client'
import {gifGallery} from './gif-gallery'
import {metro} from './metro'
import {pagePolicy} from './page-policy'
import {pictures} from './pictures'

/** Answers a request, or leaves it to the next one. */
export type Route = (
  request: IncomingMessage,
  response: ServerResponse,
  url: URL
) => Promise<boolean> | boolean

interface Options {
  port: number
  /** Answer `POST /control`. */
  control?: boolean
  /** Where Metro listens, when the client comes from there and not from the last export. */
  metro?: string
}

/**
 * The service may do all that its user may do, so it listens to this machine only, and refuses pages of
 * other origins, whose scripts run on this machine as well.
 */
const isLocal = ({headers: {host = '', origin}}: IncomingMessage) =>
  /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(host) && (!origin || origin === `http://${host}`)

export const serve = async (service: Service, {control, metro: metroURL, port}: Options) => {
  const client = metroURL ? metro(metroURL, service) : exportedClient(service)
  const routes: Route[] = [
    pictures(service),
    gifGallery(service),
    deviceFilesRoute,
    ...(control ? [controlDoor(service)] : []),
    client.route,
  ]

  const server = createServer(async (request, response) => {
    const {method, url: path = '/'} = request
    response.setHeader('content-security-policy', pagePolicy)
    // A page of another origin doesn't say who it is when it loads a picture or a script.
    response.setHeader('cross-origin-resource-policy', 'same-origin')
    response.setHeader('x-content-type-options', 'nosniff')
    try {
      if (!isLocal(request)) {
        response.writeHead(403).end('Only pages of this address may ask.')
        return
      }
      // Put together, since "//" on its own is no address.
      const url = new URL(`http://localhost${path}`)
      for (const route of routes) if (await route(request, response, url)) return
      response.writeHead(404).end('Not found.')
    } catch (error) {
      if (error instanceof URIError) {
        response.writeHead(400).end('That is no address.')
        return
      }
      console.error(`${method} ${path.split('?')[0]} failed:`, error)
      if (!response.headersSent) response.writeHead(500)
      response.end()
    }
  })

  const sockets = new WebSocketServer({noServer: true})
  server.on('upgrade', (request, socket, head) => {
    // A peer that breaks off would end the process.
    socket.on('error', () => socket.destroy())
    if (!isLocal(request)) socket.end('HTTP/1.1 403 Forbidden\r\n\r\n')
    else if (request.url !== '/rpc') client.upgrade(request, socket, head)
    else sockets.handleUpgrade(request, socket, head, peer => attach(service, peer, request.headers.host))
  })

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(port, '127.0.0.1', resolve)
  })
  const address = server.address()
  const close = () => {
    service.drop()
    server.close()
    server.closeAllConnections()
  }
  return {close, port: typeof address === 'object' && address ? address.port : port}
}

const attach = (service: Service, socket: WebSocket, address?: string) => {
  const pipe = service.connect({
    address,
    closed: () => socket.close(),
    receive: text => socket.send(text),
  })
  socket.on('message', data => pipe.send(String(data)))
  socket.on('close', pipe.close)
  socket.on('error', error => console.error('The connection to the client failed:', error))
}
