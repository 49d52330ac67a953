/** How many milliseconds to wait before the next try, after so many earlier pauses. */
export const growingPause = (earlier: number) => Math.min(1000 * 2 ** earlier, 30_000)
