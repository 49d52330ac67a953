/*
 * Keeps alerts in a queue and tells its subscribers whenever that changes.
 */
import type {AlertButton} from 'react-native'

interface OpenAlert {
  buttons: ReadonlyArray<AlertButton>
  message: string
  title: string
}

// The first one is shown, the others wait.
let open: ReadonlyArray<OpenAlert> = []
const listeners = new Set<() => void>()

/**
 * The new list is in place before anybody is told, so a listener that calls `shownAlert` gets the
 * new head.
 */
const change = (next: typeof open) => {
  open = next
  for (const listener of listeners) listener()
}

export const addAlert = (alert: OpenAlert) => change([...open, alert])

export const closeAlert = () => change(open.slice(1))

export const closeAllAlerts = () => change([])

export const shownAlert = () => open[0]

export const subscribeToAlerts = (listener: () => void) => {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}
