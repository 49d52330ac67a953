import {spawn} from 'node:child_process'
import {once} from 'node:events'
import {createInterface} from 'node:readline'
import {test as base} from '@playwright/test'
import {root} from '../scripts/expo'
import {type Control, controlOf} from './control'

interface Worker {
  /** Where the client and its service are. */
  address: string
}

interface Each {
  control: Control
}

/** Begins in a fresh world with alice signed in, and with the client not yet opened. */
export const test = base.extend<Each, Worker>({
  address: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads a fixture's needs from the pattern.
    async ({}, use) => {
      const service = spawn(process.execPath, ['--import', 'tsx', 'service/index.ts', '--control'], {
        cwd: root,
        env: {...process.env, PORT: '0'},
        stdio: ['ignore', 'pipe', 'inherit'],
      })
      const ended = once(service, 'exit')
      let address = ''
      for await (const line of createInterface(service.stdout)) {
        address = /http:\/\/localhost:\d+/.exec(line)?.[0] ?? ''
        if (address) break
      }
      if (!address) throw new Error('The development service has not started.')
      service.stdout.resume()
      await use(address)
      service.kill()
      await ended
    },
    {scope: 'worker'},
  ],
  baseURL: ({address}, use) => use(address),
  control: [
    async ({address}, use) => {
      const control = controlOf(address)
      await control.reset('signed-in')
      await use(control)
    },
    {auto: true},
  ],
})

export {expect} from '@playwright/test'
