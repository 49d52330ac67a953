import {watchPosition} from './location'
import type {PositionsHandler} from './types'

// A page has no background, so the positions come for as long as it is open.
let endWatch = () => {}

export const defineLocationTask = () => {}

export const startLocationTask = async (onPositions: PositionsHandler) => {
  endWatch = await watchPosition(position => onPositions([position]))
}

export const stopLocationTask = async () => endWatch()
