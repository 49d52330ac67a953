/*
 * Offers `deviceFiles` over HTTP under the `path` in the query: PUT stores, DELETE removes, and
 * other methods read.
 */
import {buffer} from 'node:stream/consumers'
import {deviceFiles} from '../device-files'
import {filePolicy} from './page-policy'
import type {Route} from './server'

/** Lets the page write, read and delete the phone's files. */
export const deviceFilesRoute: Route = async (request, response, {pathname, searchParams}) => {
  if (pathname !== '/device-files') return false
  const path = searchParams.get('path') ?? ''
  if (request.method === 'PUT') {
    const type = request.headers['content-type'] ?? 'application/octet-stream'
    // The entry is set once the whole body has arrived, so an upload that breaks off leaves the
    // former file in place.
    deviceFiles.set(path, {content: await buffer(request), type})
  } else if (request.method === 'DELETE') deviceFiles.delete(path)
  else {
    const file = deviceFiles.get(path)
    if (file)
      response
        .writeHead(200, {'content-security-policy': filePolicy, 'content-type': file.type})
        .end(file.content)
    else response.writeHead(404).end('There is no such file.')
    return true
  }
  // PUT and DELETE both end here, with nothing to send back.
  response.writeHead(204).end()
  return true
}
