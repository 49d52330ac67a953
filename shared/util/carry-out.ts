import type {Action} from './action'
import {finished} from './listener'

/** What a screen asks for and waits for: a call, or an action whose listener makes it and lets its errors pass. */
export type Wish = Action | Promise<unknown>

/** Ends when the call has, or the listeners of the action, and fails when they do. */
export const carryOut = async (dispatch: (action: Action) => void, makeWish: () => Wish) => {
  const wish = makeWish()
  if (!('type' in wish)) return wish
  dispatch(wish)
  return finished(wish)
}
