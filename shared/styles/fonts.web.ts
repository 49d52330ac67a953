/** Every font by the name under which styles ask for it; `zn` holds the icons. */
const fonts = {
  'SourceCodePro-Medium': require('../../fonts/SourceCodePro-Medium.ttf'),
  'SourceCodePro-Semibold': require('../../fonts/SourceCodePro-Semibold.ttf'),
  'zarnith-bold': require('../../fonts/zarnith-bold.ttf'),
  'zarnith-extrabold': require('../../fonts/zarnith-extrabold.ttf'),
  'zarnith-medium': require('../../fonts/zarnith-medium.ttf'),
  'zarnith-semibold': require('../../fonts/zarnith-semibold.ttf'),
  zn: require('../../fonts/zn.ttf'),
}

/** The browser fetches a font when something is drawn in it. Until it is there, text keeps its place unseen. */
export const loadFonts = () => {
  const style = document.createElement('style')
  style.textContent = Object.entries(fonts)
    .map(([family, file]) => `@font-face{font-family:'${family}';src:url('${file}')}`)
    .join('')
  document.head.append(style)
}
