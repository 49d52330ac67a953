import {compareNames} from '@/util/compare-names'

export interface DigestRow {
  /** Empty in a row that is blank. */
  label: string
  /** How many operations it stands for. */
  count: number
  /** It has taken one in the latest tick. */
  updated: boolean
}

const rowsShown = 5

const prefixes = new Map([
  ['Call', 'c:'],
  ['CallCompressed', 'cc:'],
  ['FullCachingSource:', 'fcs:'],
  ['GET', '<w:'],
  ['POST', '>w:'],
])

/** 'Call chat.1.local.getThreadLocal …' becomes 'c:local.getThreadLocal'. */
export const labelOf = (message: string) => {
  const [kind = '', target] = message.split(' ')
  const prefix = prefixes.get(kind)
  if (!prefix || target === undefined) return message
  return prefix + target.split('.').slice(-2).join('.')
}

/** Takes in what the service did since the last tick; while it does nothing, the rows go blank one by one. */
export const tick = (shown: ReadonlyArray<DigestRow>, messages: ReadonlyArray<string>) => {
  const rows = shown.map(row => ({...row, updated: false}))
  for (const label of messages.map(labelOf)) {
    const known = rows.find(row => row.label === label)
    if (known) {
      known.count++
      known.updated = true
    } else {
      rows.push({count: 1, label, updated: true})
    }
  }
  const kept = rows
    .sort((a, b) => Number(b.updated) - Number(a.updated) || b.count - a.count)
    .slice(0, rowsShown)
  const idle = messages.length ? undefined : kept.findLast(row => row.label)
  return kept
    .map(row => (row === idle ? {count: 0, label: '', updated: false} : row))
    .sort((a, b) => compareNames(a.label, b.label))
}
