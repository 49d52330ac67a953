/** Whether both hold the very same values under the same keys. */
export const mapEqual = <Key, Value>(a: ReadonlyMap<Key, Value>, b: ReadonlyMap<Key, Value>) =>
  a === b || (a.size === b.size && [...a].every(([key, value]) => b.get(key) === value))

export const mapFilterByKey = <Key, Value>(map: ReadonlyMap<Key, Value>, keys: ReadonlySet<Key>) =>
  new Map([...map].filter(([key]) => keys.has(key)))

/** The value under the key, which is the given one if there was none. */
export const mapGetEnsureValue = <Key, Value>(map: Map<Key, Value>, key: Key, otherwise: Value): Value => {
  const value = map.get(key)
  if (value !== undefined) return value
  map.set(key, otherwise)
  return otherwise
}
