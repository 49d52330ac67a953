import {readFile} from 'node:fs/promises'
import {createServer} from 'node:http'
import {extname, join} from 'node:path'
import {exportSmallestApp} from '../scripts/export-client'

/** Returns its address. */
export const serveSmallestApp = async () => {
  const folder = await exportSmallestApp()
  return new Promise<string>(resolve => {
    const server = createServer(async ({url = '/'}, response) => {
      const file = extname(url) ? url : 'index.html'
      response.setHeader('content-type', file.endsWith('.js') ? 'text/javascript' : 'text/html')
      response.end(await readFile(join(folder, file)).catch(() => ''))
    })
    server.listen(0, '127.0.0.1', () => {
      const address = server.address()
      if (address && typeof address === 'object') resolve(`http://localhost:${address.port}`)
    })
  })
}
