import {conclude, runSteps, typesAndLint} from './steps'

/** The change is what differs from this commit, whether committed or not. */
const base = process.argv[2] ?? 'main'

conclude(
  runSteps([
    ...typesAndLint,
    {args: ['--maxWorkers=2', `--changedSince=${base}`], name: 'Logic', program: 'jest/bin/jest'},
  ])
)
