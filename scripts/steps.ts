/*
 * Runs command line tools from `node_modules` one after the other under the current Node, and
 * turns their exit codes into a list of failed names. A caller passes its steps to `runSteps`,
 * then hands the result to `conclude`, which sets the exit code of the whole process.
 */
import {spawnSync} from 'node:child_process'
import {join} from 'node:path'
import {root} from './expo'

interface Step {
  name: string
  program: string
  args: ReadonlyArray<string>
}

export const typesAndLint: ReadonlyArray<Step> = [
  {args: [], name: 'Types', program: 'typescript/bin/tsc'},
  {args: ['-p', 'tsconfig.web.json'], name: 'Types in the browser', program: 'typescript/bin/tsc'},
  {args: ['check', '--error-on-warnings'], name: 'Lint', program: '@biomejs/biome/bin/biome'},
]

/** Runs all steps, also after one has failed, and returns the names of those that have. */
export const runSteps = (steps: ReadonlyArray<Step>, env: Record<string, string> = {}) =>
  steps
    .filter(({args, name, program}) => {
      console.log(`\n${name}`)
      const {status} = spawnSync(process.execPath, [join('node_modules', program), ...args], {
        cwd: root,
        env: {...process.env, ...env},
        stdio: ['ignore', 'inherit', 'inherit'],
      })
      // The status is null if a signal ended the program, which counts as failed too.
      return status !== 0
    })
    .map(({name}) => name)

export const conclude = (failed: ReadonlyArray<string>) => {
  if (failed.length === 0) return
  console.log(`Not in order: ${failed.join(', ')}`)
  // Setting the code instead of exiting lets pending output and work finish first.
  process.exitCode = 1
}
