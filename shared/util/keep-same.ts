import deepEqual from 'fast-deep-equal/es6'

/** The stored value if the new one says the same: then nothing redraws for it. */
export const keepSame = <Value>(stored: Value | undefined, fresh: Value) =>
  stored !== undefined && deepEqual(stored, fresh) ? stored : fresh

/** The new map with the stored one's values where they say the same; or the stored one, if all do. */
export const keepSameValues = <Key, Value>(
  stored: Map<Key, Value> = new Map(),
  fresh: Map<Key, Value>,
  isSame: (before: Value, now: Value) => boolean = deepEqual
) => {
  if (fresh === stored) return stored
  const changed = new Set<Key>()
  fresh.forEach((value, key) => {
    const before = stored.get(key)
    if (before === undefined || !isSame(before, value)) changed.add(key)
  })
  if (changed.size === 0 && stored.size === fresh.size) return stored
  if (changed.size === fresh.size) return fresh
  const kept = new Map<Key, Value>()
  fresh.forEach((value, key) => {
    kept.set(key, changed.has(key) ? value : (stored.get(key) ?? value))
  })
  return kept
}

/**
 * Compares flat records, of which there are thousands, far sooner on a phone than a deep look does. A field that is
 * left out doesn't compile.
 *
 *     const isSamePlace = compareFields<Place>({latitude: true, longitude: true})
 */
export const compareFields =
  <Value extends object>(fields: Readonly<Record<keyof Value, true>>) =>
  (a: Value, b: Value) => {
    for (const name in fields) if (a[name] !== b[name]) return false
    return true
  }
