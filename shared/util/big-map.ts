import {immerable} from 'immer'

/** Neighbouring numbers share a part of 64; ids, which differ at their beginning or end, one of 128 parts. */
const partOf = (key: string | number) => {
  // Also for a key that is missing, which a plain map takes, too.
  if (typeof key !== 'string') return key >> 6
  const end = key.length
  const start = key.charCodeAt(0) * 31 + key.charCodeAt(1)
  return ((start * 31 + key.charCodeAt(end - 2)) * 31 + key.charCodeAt(end - 1)) & 127
}

/**
 * A map of thousands of entries for the store. It reads like a `Map`, but a reducer that changes an entry
 * copies only the few dozen that share its part, where it would copy a whole `Map`. Its order means nothing.
 */
export class BigMap<Key extends string | number, Value> implements ReadonlyMap<Key, Value> {
  static readonly [immerable] = true
  private count = 0
  private readonly parts = new Map<number, Map<Key, Value>>()

  constructor(entries?: Iterable<readonly [Key, Value]>) {
    if (entries) for (const [key, value] of entries) this.set(key, value)
  }

  get size() {
    return this.count
  }

  get(key: Key) {
    return this.parts.get(partOf(key))?.get(key)
  }

  has(key: Key) {
    return this.parts.get(partOf(key))?.has(key) ?? false
  }

  set(key: Key, value: Value) {
    const part = this.parts.get(partOf(key))
    if (!part?.has(key)) this.count++
    if (part) part.set(key, value)
    else this.parts.set(partOf(key), new Map([[key, value]]))
    return this
  }

  delete(key: Key) {
    const deleted = this.parts.get(partOf(key))?.delete(key) ?? false
    if (deleted) this.count--
    return deleted
  }

  /**
   * A map that differs by these entries; undefined takes one away. For thousands of changes at once, which a
   * working copy would watch one by one.
   */
  with(changes: Iterable<readonly [Key, Value | undefined]>) {
    const next = new BigMap<Key, Value>()
    for (const [index, part] of this.parts) next.parts.set(index, part)
    const copies = new Map<number, Map<Key, Value>>()
    for (const [key, value] of changes) {
      const index = partOf(key)
      const copy = copies.get(index) ?? new Map(this.parts.get(index))
      copies.set(index, copy)
      if (value === undefined) copy.delete(key)
      else copy.set(key, value)
    }
    for (const [index, copy] of copies) next.parts.set(index, copy)
    for (const part of next.parts.values()) next.count += part.size
    return next
  }

  clear() {
    this.parts.clear()
    this.count = 0
  }

  *entries(): MapIterator<[Key, Value]> {
    for (const part of this.parts.values()) yield* part
  }

  *keys(): MapIterator<Key> {
    for (const part of this.parts.values()) yield* part.keys()
  }

  *values(): MapIterator<Value> {
    for (const part of this.parts.values()) yield* part.values()
  }

  [Symbol.iterator]() {
    return this.entries()
  }

  forEach(use: (value: Value, key: Key, map: ReadonlyMap<Key, Value>) => void) {
    for (const [key, value] of this) use(value, key, this)
  }
}
