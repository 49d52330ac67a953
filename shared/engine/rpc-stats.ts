interface Counts {
  [method: string]: {count: number}
}

const stats: {eof: number; in: Counts; out: Counts} = {eof: 0, in: {}, out: {}}

/** Counts one call: of the service into the client, or the other way. */
export const gotStat = (method: string, incoming: boolean) => {
  const counts = incoming ? stats.in : stats.out
  const entry = counts[method] ?? {count: 0}
  counts[method] = entry
  entry.count++
}

export const gotEOF = () => {
  stats.eof++
}

export const getStats = () => stats
