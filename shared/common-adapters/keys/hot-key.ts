import {useEffect, useEffectEvent} from 'react'
import {bind, unbind} from '@/platform/key-bindings'
import type {KeyHandler} from '@/platform/types'

/** Who wants a key, the newest last. */
const handlers = new Map<string, ReadonlyArray<KeyHandler>>()

const update = (key: string, next: ReadonlyArray<KeyHandler>) => {
  const newest = next.at(-1)
  if (newest) {
    handlers.set(key, next)
    bind(key, newest)
  } else {
    handlers.delete(key)
    unbind(key)
  }
}

/** Takes keys such as "esc" or "mod+n" while the component is shown; then whoever had them before gets them back. */
export const useHotKey = (hotKeys: ReadonlyArray<string> | string, onHotKey: KeyHandler) => {
  const run = useEffectEvent(onHotKey)
  const names = [hotKeys].flat().join(' ')
  useEffect(() => {
    const keys = names.split(' ')
    const handler = (key: string) => run(key)
    for (const key of keys) update(key, [...(handlers.get(key) ?? []), handler])
    return () => {
      for (const key of keys) update(key, handlers.get(key)?.filter(other => other !== handler) ?? [])
    }
  }, [names])
}
