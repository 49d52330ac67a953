import {spawnSync} from 'node:child_process'

// It drives a browser, whose program can't be part of a bundle.
const {status} = spawnSync(process.execPath, ['--import', 'tsx', 'bench/start/measure.ts'], {
  stdio: 'inherit',
})
process.exitCode = status ?? 1
