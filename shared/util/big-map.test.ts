/*
 * Runs the same edits on a plain Map and on a BigMap through immer and expects the same contents,
 * sizes and answers. It then checks with, clear and that a finished map refuses changes.
 */
import {enableMapSet, produce} from 'immer'
import {BigMap} from './big-map'

// Without it immer refuses to draft a Map, and BigMap keeps its parts in some.
enableMapSet()

const key = (n: number) => (n * 2654435761).toString(16)

test('reads like a map, before, during and after an edit', () => {
  let map = new Map<string, {n: number}>()
  let big = new BigMap<string, {n: number}>()
  const edit = (target: Map<string, {n: number}> | BigMap<string, {n: number}>, from: number) => {
    for (let n = from; n < from + 300; n++) target.set(key(n), {n})
    for (let n = from; n < from + 300; n += 3) target.delete(key(n))
    const first = target.get(key(from + 1))
    if (first) first.n = -1
    return [target.size, target.has(key(from)), target.has(key(from + 1)), target.delete('none')]
  }
  // The ranges overlap: 200 to 499 meets 0 to 299, and 100 to 399 meets both.
  for (const from of [0, 200, 100]) {
    let [expected, seen]: unknown[] = []
    map = produce(map, draft => {
      expected = edit(draft, from)
    })
    big = produce<typeof big, typeof big>(big, draft => {
      seen = edit(draft, from)
    })
    expect(seen).toEqual(expected)
    expect(new Map([...big].sort())).toEqual(new Map([...map].sort()))
    expect([...big.values()].length).toBe(big.size)
    expect(map.size).toBe(big.size)
  }
  // One key that is there, one that is missing and one that is new.
  const changed = big.with(
    new Map([
      [key(101), undefined],
      [key(-1), undefined],
      [key(-2), {n: 2}],
    ])
  )
  map = new Map(map).set(key(-2), {n: 2})
  map.delete(key(101))
  expect([changed.size, new Map([...changed].sort())]).toEqual([map.size, new Map([...map].sort())])
  expect(big.has(key(-2))).toBe(false)
  expect(produce<typeof big, typeof big>(big, draft => draft.clear()).size).toBe(0)
  // immer freezes what it returns.
  expect(() => big.set('a', {n: 1})).toThrow()
})
