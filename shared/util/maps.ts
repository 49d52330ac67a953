/** Whether both hold the very same values under the same keys. */
export const mapEqual = <Key, Value>(a: ReadonlyMap<Key, Value>, b: ReadonlyMap<Key, Value>) =>
  a === b || (a.size === b.size && [...a].every(([key, value]) => b.get(key) === value))

interface Writable<Key, Value> {
  delete: (key: Key) => boolean
  get: (key: Key) => Value | undefined
  set: (key: Key, value: Value) => unknown
}

/** Stores the value, or takes away the key when there is none. */
export const mapSetOrDelete = <Key, Value>(
  map: Writable<Key, Value>,
  key: Key,
  value: Value | null | undefined
) => {
  if (value === null || value === undefined) map.delete(key)
  else map.set(key, value)
}

/** The value under the key, which is the given one if there was none. */
export const mapGetEnsureValue = <Key, Value>(
  map: Writable<Key, Value>,
  key: Key,
  otherwise: NoInfer<Value>
): Value => {
  const value = map.get(key)
  if (value !== undefined) return value
  map.set(key, otherwise)
  return otherwise
}
