import {basename} from 'node:path'

const mostMinutes = 4

/** Ends the process afterwards, which its browsers and its server would keep alive. They end with it. */
export const runMeasurement = (measure: () => Promise<void>) => {
  // A browser that stops answering would be waited for without an end.
  setTimeout(() => {
    console.error(`${basename(process.argv[1] ?? '')} has not come to an end in ${mostMinutes} minutes.`)
    process.exit(1)
  }, mostMinutes * 60_000)
  return measure().then(
    () => process.exit(),
    (error: unknown) => {
      console.error(error)
      process.exit(1)
    }
  )
}
