import {spawn} from 'node:child_process'
import {createServer} from 'node:net'
import {setTimeout as delay} from 'node:timers/promises'
import {expoEnvironment, root} from './expo'

const freePort = () =>
  new Promise<number>((resolve, reject) => {
    const server = createServer()
    server.on('error', reject)
    server.listen(0, '127.0.0.1', () => {
      const address = server.address()
      server.close(() => {
        if (address !== null && typeof address === 'object') resolve(address.port)
        else reject(new Error('No free port.'))
      })
    })
  })

const start = (args: ReadonlyArray<string>, env: NodeJS.ProcessEnv) =>
  spawn(process.execPath, args, {cwd: root, env, stdio: ['ignore', 'inherit', 'inherit']})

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
  const bundler = start(
    ['node_modules/expo/bin/cli', 'start', '--localhost', '--port', `${port}`],
    expoEnvironment
  )
  const running = [bundler]
  const endAll = () => {
    for (const program of running) program.kill()
  }
  process.on('SIGINT', endAll).on('SIGTERM', endAll)
  bundler.on('exit', endAll)
  while (!(await answers(`${address}/status`))) {
    if (bundler.exitCode !== null || bundler.signalCode !== null) return
    await delay(200)
  }
  const service = start(
    ['--import', 'tsx', 'service/index.ts', '--metro', address, ...process.argv.slice(2)],
    process.env
  )
  running.push(service)
  service.on('exit', endAll)
}

develop().catch((error: unknown) => {
  console.error(error)
  process.exitCode = 1
})
