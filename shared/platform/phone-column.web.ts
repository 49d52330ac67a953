const width = 430
const desktop = '(min-width: 600px) and (pointer: fine)'

// The transform makes the column the frame of what has a fixed position, too.
const css = `@media ${desktop} {
  html:root {background: light-dark(#e9ecf0, #0b0c0e)}
  body {
    box-shadow: 0 0 0 1px light-dark(#0000001a, #ffffff1f), 0 0 48px #00000014;
    margin: 0 auto;
    transform: translateZ(0);
    width: ${width}px;
  }
}`

/** In a desktop's window the client stands in a column as wide as a phone, and takes that for its window. */
export const keepToPhoneColumn = () => {
  document.head.appendChild(document.createElement('style')).textContent = css
  const viewport = window.visualViewport
  if (!viewport) return
  // The toolkit and every library on top of it read the window's size from here.
  Object.defineProperty(viewport, 'width', {
    get: () =>
      matchMedia(desktop).matches
        ? width / viewport.scale
        : Reflect.get(VisualViewport.prototype, 'width', viewport),
  })
}
