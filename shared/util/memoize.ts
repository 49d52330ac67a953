export const sameItems = (a: ReadonlyArray<unknown>, b: ReadonlyArray<unknown>) =>
  a.length === b.length && a.every((item, i) => Object.is(item, b[i]))

/** Keeps the result of the last call for as long as the arguments stay the very same. */
export const memoize = <Args extends ReadonlyArray<unknown>, Result>(make: (...args: Args) => Result) => {
  let last: {args: Args; result: Result} | undefined
  return (...args: Args): Result => {
    if (!last || !sameItems(last.args, args)) last = {args, result: make(...args)}
    return last.result
  }
}
