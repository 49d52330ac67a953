/**
 * Runs at once, and as long as further calls come, at the end of every `ms` with the latest of them. `cancel`
 * drops the call that waits, `flush` runs it now; the next call then runs at once again.
 */
export const throttle = <Args extends ReadonlyArray<unknown>>(run: (...args: Args) => void, ms: number) => {
  let pause: ReturnType<typeof setTimeout> | undefined
  let waiting: Args | undefined

  const start = (args: Args) => {
    waiting = undefined
    pause = setTimeout(() => {
      pause = undefined
      if (waiting) start(waiting)
    }, ms)
    run(...args)
  }
  const cancel = () => {
    clearTimeout(pause)
    pause = undefined
    waiting = undefined
  }
  const flush = () => {
    const last = waiting
    cancel()
    if (last) run(...last)
  }
  return Object.assign(
    (...args: Args) => {
      if (pause === undefined) start(args)
      else waiting = args
    },
    {cancel, flush}
  )
}
