import type {Ordinal} from './ids'

/** The first place in a sorted list that holds the ordinal or a later one. */
const placeOf = (ordinals: readonly Ordinal[], ordinal: Ordinal) => {
  let low = 0
  let high = ordinals.length
  while (low < high) {
    const middle = (low + high) >> 1
    if ((ordinals[middle] ?? ordinal) < ordinal) low = middle + 1
    else high = middle
  }
  return low
}

export const insertOrdinal = (ordinals: Ordinal[], ordinal: Ordinal) => {
  const place = placeOf(ordinals, ordinal)
  if (ordinals[place] !== ordinal) ordinals.splice(place, 0, ordinal)
}

export const removeOrdinal = (ordinals: Ordinal[], ordinal: Ordinal) => {
  const place = placeOf(ordinals, ordinal)
  if (ordinals[place] === ordinal) ordinals.splice(place, 1)
}

/** The ordinal before this one, if it has one. */
export const previousOrdinal = (ordinals: readonly Ordinal[], ordinal: Ordinal): Ordinal | undefined =>
  ordinals[placeOf(ordinals, ordinal) - 1]
