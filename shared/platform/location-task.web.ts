import {watchPosition} from './location'
import type {Position} from './types'

/** A page has no background, so the positions come for as long as it is open. */
const tasks = new Map<string, (positions: ReadonlyArray<Position>) => void>()
const watches = new Map<string, () => void>()

export const defineLocationTask = (
  name: string,
  onPositions: (positions: ReadonlyArray<Position>) => void
) => {
  tasks.set(name, onPositions)
}

export const startLocationTask = async (name: string) => {
  watches.set(name, await watchPosition(position => tasks.get(name)?.([position])))
}

export const stopLocationTask = async (name: string) => {
  watches.get(name)?.()
  watches.delete(name)
}
