interface Comparison<Measured> {
  /** What is measured, in the words of someone who waits for it. */
  name: string
  baseline: Measured
  /** How many times as long as the baseline the work may take. */
  limit: number
  work: Measured
}

const rounds = 200
const longest = 5000

const timeOf = async (task: () => unknown) => {
  const started = performance.now()
  await task()
  return performance.now() - started
}

const median = (times: ReadonlyArray<number>) =>
  [...times].sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? Number.NaN

/** Prints how many times as long the work takes as the baseline, and fails above the limit. */
export const compareTimes = ({baseline, limit, name, work}: Comparison<ReadonlyArray<number>>) => {
  const ratio = median(work) / median(baseline)
  const ms = median(work).toFixed(2)
  console.log(`${name}: ${ratio.toFixed(1)} times its baseline, at most ${limit} (${ms} ms)`)
  if (!(ratio <= limit)) process.exitCode = 1
}

/** Measures both by turns, so that whatever else the machine does slows both down. */
export const compare = async ({baseline, work, ...comparison}: Comparison<() => unknown>) => {
  const times: {baseline: Array<number>; work: Array<number>} = {baseline: [], work: []}
  const started = performance.now()
  while (times.work.length < rounds && performance.now() - started < longest) {
    times.baseline.push(await timeOf(baseline))
    times.work.push(await timeOf(work))
  }
  compareTimes({...comparison, ...times})
}
