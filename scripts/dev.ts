/*
 * Starts Metro on a free port, waits until it answers, and then starts the service with Metro's
 * address and the arguments of the command line. The two live and die together: the end of either,
 * or a signal to this program, ends whatever is running.
 */
import {type ChildProcess, spawn} from 'node:child_process'
import {createServer} from 'node:net'
import {createInterface} from 'node:readline'
import type {Readable} from 'node:stream'
import {setTimeout as delay} from 'node:timers/promises'
import {expoEnvironment, root} from './expo'

const freePort = () =>
  new Promise<number>((resolve, reject) => {
    const server = createServer()
    server.on('error', reject)
    server.listen(0, '127.0.0.1', () => {
      const address = server.address()
      // The port is passed on only once the server has closed, as Metro couldn't listen on it
      // before.
      server.close(() => {
        if (address !== null && typeof address === 'object') resolve(address.port)
        else reject(new Error('No free port.'))
      })
    })
  })

/** Metro begins by telling its own address, where the client would have no service. */
const printAfterGreeting = async (output: Readable) => {
  let greeted = false
  for await (const line of createInterface(output))
    if (greeted) console.log(line)
    else greeted = line.startsWith('Logs for your project')
}

const answers = async (url: string) => {
  try {
    return (await fetch(url)).ok
  } catch {
    return false
  }
}

const develop = async () => {
  const port = await freePort()
  const address = `http://127.0.0.1:${port}`
  const bundler = spawn(
    process.execPath,
    ['node_modules/expo/bin/cli', 'start', '--localhost', '--port', `${port}`],
    {cwd: root, env: expoEnvironment, stdio: ['ignore', 'pipe', 'inherit']}
  )
  // Not awaited, since it lasts as long as Metro does. It has to keep reading, or a full pipe
  // would hold Metro up.
  printAfterGreeting(bundler.stdout)
  const running: Array<ChildProcess> = [bundler]
  const endAll = () => {
    for (const program of running) program.kill()
  }
  process.on('SIGINT', endAll).on('SIGTERM', endAll)
  bundler.on('exit', endAll)
  while (!(await answers(`${address}/status`))) {
    // Without this the loop would wait forever for a dead bundler. One killed by a signal keeps a
    // null exitCode, hence the second test.
    if (bundler.exitCode !== null || bundler.signalCode !== null) return
    await delay(200)
  }
  const service = spawn(
    process.execPath,
    ['--import', 'tsx', 'service/index.ts', '--metro', address, ...process.argv.slice(2)],
    {cwd: root, stdio: 'inherit'}
  )
  running.push(service)
  service.on('exit', endAll)
}

develop().catch((error: unknown) => {
  console.error(error)
  process.exitCode = 1
})
