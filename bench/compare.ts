interface Sides<Side> {
  baseline: Side
  work: Side
}

interface Comparison<Measured> extends Sides<Measured> {
  /** How many times as long as the baseline the work may take. */
  limit: number
  /** What is measured, in the words of someone who waits for it. */
  name: string
}

/** How often a list is opened, for a steady median. */
export const openings = 21

const timeOf = async (task: () => unknown) => {
  const started = performance.now()
  await task()
  return performance.now() - started
}

/** Whatever else the machine does can only make a task slower. */
export const fastest = (times: ReadonlyArray<number>) =>
  [...times].sort((a, b) => a - b).slice(0, Math.ceil(times.length / 10))

export const median = (times: ReadonlyArray<number>) =>
  [...times].sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? Number.NaN

/** Prints how many times as long the work takes as the baseline, and fails above the limit. */
export const compareTimes = ({baseline, limit, name, work}: Comparison<ReadonlyArray<number>>) => {
  const ratio = median(work) / median(baseline)
  const ms = median(work).toFixed(2)
  console.log(`${name}: ${ratio.toFixed(1)} times its baseline, at most ${limit} (${ms} ms)`)
  if (!(ratio <= limit)) process.exitCode = 1
}

/** Measures both by turns, so that whatever else the machine does slows both down. */
export const measureByTurns = async (
  {baseline, work}: Sides<() => Promise<number>>,
  rounds: number,
  longest = Number.POSITIVE_INFINITY
) => {
  const times: Sides<Array<number>> = {baseline: [], work: []}
  const started = performance.now()
  while (times.work.length < rounds && performance.now() - started < longest) {
    times.baseline.push(await baseline())
    times.work.push(await work())
  }
  return times
}

export const compare = async ({baseline, work, ...comparison}: Comparison<() => unknown>) => {
  const sides = {baseline: () => timeOf(baseline), work: () => timeOf(work)}
  const times = await measureByTurns(sides, 200, 5000)
  compareTimes({...comparison, baseline: fastest(times.baseline), work: fastest(times.work)})
}
