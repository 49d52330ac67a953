/*
 * Tests the HTTP server from outside, with plain requests, WebSockets and a raw connection to one
 * running instance. All tests share one service, so what one of them stores is there for those
 * after it.
 */
import {once} from 'node:events'
import {request} from 'node:http'
import {connect} from 'node:net'
import {text} from 'node:stream/consumers'
import {WebSocket} from 'ws'
import {deviceFiles} from '../device-files'
import {createService} from '../service'
import {withConstants} from './page'
import {serve} from './server'

const service = createService()
/**
 * Needed while the table of `test.each` is built, which happens before `beforeAll` runs. The port
 * is known only afterwards, so the tests read it when they run.
 */
const {token} = service.world
let port = 0
let close = () => {}

beforeAll(async () => {
  ;({close, port} = await serve(service, {control: true, port: 0}))
})
afterAll(() => close())

/**
 * Node's `request` sends path and headers as they are given, so `//` and a foreign `Host` reach
 * the server unchanged. A body makes it a POST.
 */
const ask = (path: string, headers: Record<string, string> = {}, body?: string) =>
  new Promise<{status?: number; content: string}>((resolve, reject) => {
    request({headers, method: body ? 'POST' : 'GET', path, port}, async answer =>
      resolve({content: await text(answer), status: answer.statusCode})
    )
      .on('error', reject)
      .end(body)
  })

// Two of these paths end in the exported client. `/%zz.js` can't be decoded, and the `URIError`
// becomes a 400. `/..%2f..%2fpackage.json` decodes to a file outside the client's folder, so the
// route passes and the server ends with a 404.
test.each([
  ['the control door', '/control', {}, '{"calls":true}', 200],
  [
    'the control door for a page from elsewhere',
    '/control',
    {origin: 'http://a.test'},
    '{"calls":true}',
    403,
  ],
  ['a name that was pointed to this machine', '/control', {host: 'a.test'}, '{"calls":true}', 403],
  ['a wrong command', '/control', {}, '{"calls"', 400],
  ['no address at all', '//', {}, '{}', 404],
  ['a broken escape', '/%zz.js', {}, undefined, 400],
  ['a picture', `/av?name=alice&format=square_192&token=${token}`, {}, undefined, 200],
  ['a picture with a wrong token', '/av?name=alice&format=square_192&token=no', {}, undefined, 403],
  ['a file outside the client', '/..%2f..%2fpackage.json', {}, undefined, 404],
])('answers %s', async (_name, path, headers, body, status) => {
  expect(await ask(path, headers, body)).toMatchObject({status})
})

test('lets the WebSocket of its own page in, and no other', async () => {
  // The server refuses during the handshake, so the socket reports an error and never opens.
  const outcome = (origin: string) =>
    new Promise(resolve => {
      const socket = new WebSocket(`ws://localhost:${port}/rpc`, {origin})
      socket.on('open', () => resolve('open')).on('error', () => resolve('refused'))
      socket.on('message', () => socket.close())
    })
  expect(await outcome(`http://localhost:${port}`)).toBe('open')
  expect(await outcome('http://a.test')).toBe('refused')
})

test('outlives a refused peer that breaks off', async () => {
  // The foreign `Host` leads to the refusal, and the reset can make the server's socket fail.
  // Without a listener for `error` on it, that would end the process.
  const peer = connect(port, '127.0.0.1')
  peer.write('GET /rpc HTTP/1.1\r\nHost: a.test\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n', () =>
    peer.resetAndDestroy()
  )
  await once(peer, 'close')
  // An answer here shows that the server is still running.
  expect(await ask('/control', {}, '{"calls":true}')).toMatchObject({status: 200})
})

test('sends pictures that a phone can read, and files without the right to run scripts', async () => {
  deviceFiles.set('/trap.svg', {
    content: Buffer.from('<svg><script>steal()</script></svg>'),
    type: 'image/svg+xml',
  })
  // The avatar is drawn as SVG but must arrive as PNG, while the uploaded SVG keeps its type. Both
  // must carry the sandbox in place of the plain page policy that the server sets first.
  for (const [path, type] of [
    [`/av?name=alice&format=square_192&token=${token}`, 'image/png'],
    ['/device-files?path=/trap.svg', 'image/svg+xml'],
  ]) {
    const [{headers}] = await once(request({path, port}).end(), 'response')
    expect(headers).toMatchObject({
      'content-security-policy': "frame-ancestors 'self'; sandbox allow-same-origin",
      'content-type': type,
      'cross-origin-resource-policy': 'same-origin',
      'x-content-type-options': 'nosniff',
    })
  }
})

test('the page knows the stored settings, whatever they hold', () => {
  service.world.gui.set('ui.darkMode', {s: '</script>'})
  const [, json = ''] = withConstants('<head></head>', service.world).match(/>(\{.*\})<\/script>/) ?? []
  // Parsed twice, since `guiConfig` is itself JSON text within the JSON of the constants.
  expect(JSON.parse(JSON.parse(json).guiConfig)).toEqual({ui: {darkMode: '</script>'}})
})
