/*
 * Runs the type checks, the lint, the Jest tests and the Playwright journeys in turn, then prints
 * one total for both test runners. The runners write JSON reports into a temporary folder, which
 * is read and removed before the total is printed. The exit code rests on the failed steps and not
 * on the counts, so a type error fails the run even when no test did.
 */
import {mkdtempSync, readFileSync, rmSync} from 'node:fs'
import {tmpdir} from 'node:os'
import {join} from 'node:path'
import {conclude, runSteps, typesAndLint} from './steps'

const reports = mkdtempSync(join(tmpdir(), 'zarnith-test-'))
const logicReport = join(reports, 'logic.json')
const journeysReport = join(reports, 'journeys.json')

/** Without the variable, each runner decides by the number of cores. */
const workers = (option: string, variable: string) => {
  const count = process.env[variable]
  return count ? [`${option}=${count}`] : []
}

const steps = [
  ...typesAndLint,
  {
    args: ['--json', `--outputFile=${logicReport}`, ...workers('--maxWorkers', 'LOGIC_WORKERS')],
    name: 'Logic',
    program: 'jest/bin/jest',
  },
  {
    args: ['test', ...workers('--workers', 'JOURNEY_WORKERS')],
    name: 'Journeys',
    program: '@playwright/test/cli',
  },
]

/**
 * Playwright keeps its counts under `stats`, Jest at the top level of its report.
 */
const readReport = (file: string): Record<string, number> => {
  try {
    const report = JSON.parse(readFileSync(file, 'utf8'))
    return report.stats ?? report
  } catch {
    // A runner that didn't get as far as its tests writes no report.
    return {}
  }
}

const failed = runSteps(steps, {PLAYWRIGHT_JSON_OUTPUT_FILE: journeysReport})

const logic = readReport(logicReport)
const journeys = readReport(journeysReport)
rmSync(reports, {recursive: true})

/**
 * A missing report gives undefined counts, which add nothing.
 */
const sum = (...counts: ReadonlyArray<number | undefined>) =>
  counts.reduce<number>((total, count = 0) => total + count, 0)
/**
 * A flaky journey failed at first but passed when retried, so it counts as passed.
 */
const passed = sum(logic['numPassedTests'], journeys['expected'], journeys['flaky'])
const wrong = sum(logic['numFailedTests'], journeys['unexpected'])
console.log(`\n${passed} passed, ${wrong} failed`)

conclude(failed)
