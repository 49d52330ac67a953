import {useEffect, useState} from 'react'

/** A finger may already be on its way to what has been there before. */
const reactionTime = 300

/** What has been there for long enough to be meant by a tap. */
export const useSettled = <Shown>(shown: Shown, time = reactionTime) => {
  const [settled, setSettled] = useState(shown)
  useEffect(() => {
    const timeout = setTimeout(() => setSettled(shown), time)
    return () => clearTimeout(timeout)
  }, [shown, time])
  return settled
}

/** For what holds rows that move when the given changes: it takes no tap until they have settled. */
export const useTapPause = (shown: unknown, time?: number) => useSettled(shown, time) !== shown && inert

export const inert = {pointerEvents: 'none'} as const
