import {spawnSync} from 'node:child_process'
import {mkdtempSync, readFileSync, rmSync} from 'node:fs'
import {tmpdir} from 'node:os'
import {join} from 'node:path'
import {root} from './expo'

const reports = mkdtempSync(join(tmpdir(), 'zarnith-test-'))
const logicReport = join(reports, 'logic.json')
const journeysReport = join(reports, 'journeys.json')

const steps: ReadonlyArray<{name: string; program: string; args: ReadonlyArray<string>}> = [
  {args: [], name: 'Types', program: 'typescript/bin/tsc'},
  {args: ['-p', 'tsconfig.web.json'], name: 'Types in the browser', program: 'typescript/bin/tsc'},
  {args: ['check', '--error-on-warnings'], name: 'Lint', program: '@biomejs/biome/bin/biome'},
  {args: ['--json', `--outputFile=${logicReport}`], name: 'Logic', program: 'jest/bin/jest'},
  {args: ['test'], name: 'Journeys', program: '@playwright/test/cli'},
]

const readReport = (file: string): Record<string, number> => {
  try {
    const report = JSON.parse(readFileSync(file, 'utf8'))
    return report.stats ?? report
  } catch {
    // A runner that didn't get as far as its tests writes no report.
    return {}
  }
}

const failed = steps.filter(({args, name, program}) => {
  console.log(`\n${name}`)
  const {status} = spawnSync(process.execPath, [join('node_modules', program), ...args], {
    cwd: root,
    env: {...process.env, PLAYWRIGHT_JSON_OUTPUT_FILE: journeysReport},
    stdio: ['ignore', 'inherit', 'inherit'],
  })
  return status !== 0
})

const logic = readReport(logicReport)
const journeys = readReport(journeysReport)
rmSync(reports, {recursive: true})

const sum = (...counts: ReadonlyArray<number | undefined>) =>
  counts.reduce<number>((total, count = 0) => total + count, 0)
const passed = sum(logic['numPassedTests'], journeys['expected'], journeys['flaky'])
const wrong = sum(logic['numFailedTests'], journeys['unexpected'])
console.log(`\n${passed} passed, ${wrong} failed`)

if (failed.length > 0) {
  console.log(`Not in order: ${failed.map(({name}) => name).join(', ')}`)
  process.exitCode = 1
}
