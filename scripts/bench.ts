/*
 * Runs the benchmarks of the bench folder, or those whose names contain one of the arguments, each
 * in a Node process of its own. Plain ones are bundled first, and any failure makes the exit code
 * 1.
 */
import {spawnSync} from 'node:child_process'
import {readdirSync} from 'node:fs'
import {join} from 'node:path'
import {buildSync} from 'esbuild'
import {browserBuild} from './browser-build'
import {root} from './expo'

const wanted = process.argv.slice(2)
const files = readdirSync(join(root, 'bench')).filter(
  name =>
    /\.(bench|browser)\.ts$/.test(name) && (wanted.length === 0 || wanted.some(part => name.includes(part)))
)

/**
 * A program ended by a signal has the status null, which counts as failed too.
 */
const run = (...args: ReadonlyArray<string>) =>
  spawnSync(process.execPath, args, {cwd: root, stdio: 'inherit'}).status === 0

const passes = (name: string) => {
  // It drives a browser, whose program can't be part of a bundle.
  if (name.endsWith('.browser.ts')) return run('--import', 'tsx', `bench/${name}`)
  const outfile = join(root, 'dist/bench', name.replace(/\.ts$/, '.js'))
  // The browser's halves run in plain Node, too.
  buildSync({
    ...browserBuild,
    entryPoints: [join(root, 'bench', name)],
    logLevel: 'warning',
    minifySyntax: true,
    outfile,
    platform: 'node',
  })
  return run(outfile)
}

/**
 * Each run blocks until it ends, so no two benchmarks compete for the processor.
 */
const failed = files.filter(name => !passes(name))
if (failed.length > 0) {
  console.log(`Too slow or broken: ${failed.join(', ')}`)
  process.exitCode = 1
}
