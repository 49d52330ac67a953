import deepEqual from 'fast-deep-equal/es6'

/** The stored value if the new one says the same: then nothing redraws for it. */
export const keepSame = <Value>(stored: Value | undefined, fresh: Value) =>
  stored !== undefined && deepEqual(stored, fresh) ? stored : fresh

/** The new map with the stored one's values where they say the same; or the stored one, if all do. */
export const keepSameValues = <Key, Value>(stored: Map<Key, Value> = new Map(), fresh: Map<Key, Value>) => {
  const kept = new Map<Key, Value>()
  let isSame = stored.size === fresh.size
  fresh.forEach((value, key) => {
    const before = stored.get(key)
    const now = keepSame(before, value)
    kept.set(key, now)
    isSame &&= now === before
  })
  return isSame ? stored : kept
}
