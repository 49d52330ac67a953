export const timeoutPromise = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms))

/** The result, or nothing when there is none to be had. For reads of which none may stop the others. */
export const neverThrowPromiseFunc = async <Result>(read: () => Promise<Result>) => {
  try {
    return await read()
  } catch {
    return undefined
  }
}
