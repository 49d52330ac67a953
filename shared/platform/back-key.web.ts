// The browser's Back is the phone's back key. The app stands on a second entry of the history: a step back
// from it is a press, and a step forward undoes it. A new entry each time would be passed over by the browser.

const inApp = 'zarnith'
let listeners: ReadonlyArray<() => boolean> = []

const standOnOwnEntry = () => {
  if (history.state !== inApp) history.pushState(inApp, '')
}

const press = () => {
  if (history.state === inApp) return
  history.go(listeners.some(takes => takes()) ? 1 : -1)
}

export const listenToBackKey = (takes: () => boolean) => {
  if (!listeners.length) {
    standOnOwnEntry()
    addEventListener('popstate', press)
    // With no page before ours there was nowhere to leave to, and the user goes on here.
    addEventListener('pointerdown', standOnOwnEntry, {capture: true})
  }
  listeners = [takes, ...listeners]
  return () => {
    listeners = listeners.filter(other => other !== takes)
  }
}
