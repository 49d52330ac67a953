import {readFile} from 'node:fs/promises'
import type {IncomingMessage} from 'node:http'
import path from 'node:path'
import type {Duplex} from 'node:stream'
import type {Service} from '../service'
import {withConstants} from './page'
import type {Route} from './server'

const folder = path.join(__dirname, '../../dist/web')

const types: Record<string, string> = {
  '.css': 'text/css',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.map': 'application/json',
  '.mp3': 'audio/mpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.wav': 'audio/wav',
}

/** The client as `expo export` has left it. Every address without a file ending is its one page. */
export const exportedClient = (service: Service) => {
  const route: Route = async (request, response, {pathname}) => {
    if (request.method !== 'GET' && request.method !== 'HEAD') return false
    const ending = path.extname(pathname)
    if (!ending || ending === '.html') {
      const page = await readFile(path.join(folder, 'index.html'), 'utf8')
      response.writeHead(200, {'cache-control': 'no-store', 'content-type': 'text/html; charset=utf-8'})
      response.end(withConstants(page, service.world))
      return true
    }
    // `URL` has resolved all dots, but an encoded slash can still hide some.
    const file = path.join(folder, decodeURIComponent(pathname))
    if (!file.startsWith(folder + path.sep)) return false
    const content = await readFile(file).catch(() => undefined)
    if (!content) return false
    // The bundler puts a hash of the content into these names.
    const cache = pathname.startsWith('/_expo/static/') ? 'max-age=31536000, immutable' : 'no-cache'
    response.writeHead(200, {
      'cache-control': cache,
      'content-type': types[ending] ?? 'application/octet-stream',
    })
    response.end(content)
    return true
  }
  return {route, upgrade: (_request: IncomingMessage, socket: Duplex) => socket.end()}
}
