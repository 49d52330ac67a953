/** Ends the process afterwards, which its browsers and its server would keep alive. */
export const runMeasurement = (measure: () => Promise<void>) =>
  measure().then(
    () => process.exit(),
    (error: unknown) => {
      console.error(error)
      process.exit(1)
    }
  )
