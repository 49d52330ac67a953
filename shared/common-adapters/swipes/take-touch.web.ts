const stop = (event: Event) => event.stopPropagation()

export const takeTouch = () => {
  // Whatever is pressed lets go when the browser begins a drag of its own.
  document.dispatchEvent(new MouseEvent('dragstart'))
  const touch = new AbortController()
  const {signal} = touch
  const end = () => setTimeout(() => touch.abort(), 0)
  window.addEventListener('click', stop, {capture: true, signal})
  window.addEventListener('pointercancel', end, {capture: true, signal})
  window.addEventListener('pointerup', end, {capture: true, signal})
}
