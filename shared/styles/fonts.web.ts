/** Every font by the name under which styles ask for it; `zn` holds the icons. */
export const fonts: Record<string, number> = {
  'SourceCodePro-Medium': require('../../fonts/SourceCodePro-Medium.ttf'),
  'SourceCodePro-Semibold': require('../../fonts/SourceCodePro-Semibold.ttf'),
  'zarnith-bold': require('../../fonts/zarnith-bold.ttf'),
  'zarnith-extrabold': require('../../fonts/zarnith-extrabold.ttf'),
  'zarnith-medium': require('../../fonts/zarnith-medium.ttf'),
  'zarnith-semibold': require('../../fonts/zarnith-semibold.ttf'),
  zn: require('../../fonts/zn.ttf'),
}
