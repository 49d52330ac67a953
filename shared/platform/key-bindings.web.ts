import type {KeyHandler} from './types'

const bound = new Map<string, KeyHandler>()

/** "esc", "n", and "mod+n" with the key that the system uses for shortcuts. */
const nameOf = ({ctrlKey, key, metaKey}: KeyboardEvent) =>
  `${ctrlKey || metaKey ? 'mod+' : ''}${key === 'Escape' ? 'esc' : key.toLowerCase()}`

const handle = (event: KeyboardEvent) => {
  const key = nameOf(event)
  const run = bound.get(key)
  if (!run || event.isComposing) return
  event.preventDefault()
  run(key)
}

// A text field lets none of its keys go further.
const early = {capture: true}

/** Takes the key from whoever had it before. */
export const bind = (key: string, run: KeyHandler) => {
  if (!bound.size) document.addEventListener('keydown', handle, early)
  bound.set(key, run)
}

export const unbind = (key: string) => {
  bound.delete(key)
  if (!bound.size) document.removeEventListener('keydown', handle, early)
}
