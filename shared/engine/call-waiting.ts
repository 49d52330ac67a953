import {createDecrementWaiting, createIncrementWaiting} from '@/constants/actions/waiting'
import type {WaitingKey} from '@/constants/waiting'
import type {Action} from '@/util/action'
import type {RPCError} from './errors'

/** Counts a call under its waiting key, except while the service waits for the user to answer a prompt. */
export const countCall = (
  key: WaitingKey | undefined,
  dispatch: (action: Action) => void,
  isWaiting: (key: WaitingKey) => boolean = () => false
) => {
  if (!key) return {ask: () => () => {}, end: () => {}}
  const raise = () => dispatch(createIncrementWaiting({key}))
  const lower = (error?: RPCError) => dispatch(createDecrementWaiting({error, key}))
  const open = new Set<symbol>()
  let hasEnded = false
  raise()
  return {
    /** Returns what to call when the prompt is answered. */
    ask: () => {
      if (hasEnded) return () => {}
      const prompt = Symbol()
      // Where a flow has raised the key itself, the open prompt was settled elsewhere and gets no answer.
      if (isWaiting(key)) open.clear()
      if (!open.size) lower()
      open.add(prompt)
      return () => {
        if (open.delete(prompt) && !open.size) raise()
      }
    },
    end: (error?: RPCError) => {
      if (hasEnded) return
      hasEnded = true
      // Lowering twice would end the wait of another call under the same key.
      if (open.size) raise()
      open.clear()
      lower(error)
    },
  }
}
