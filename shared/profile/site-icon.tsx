import {use} from 'react'
import {Box, Icon, RequireImage} from '@/common-adapters'
import type {IconType} from '@/common-adapters/icon'
import type {SiteIconSet, SiteIcons} from '@/constants/protocol/calls/tracking'
import {DarkModeContext} from '@/styles'

interface Size {
  full?: boolean
  size?: number
}

/** The mark of a site in the size that suits the screen. Without one, its room stays free. */
export const SiteIcon = ({full, set, size = full ? 64 : 18}: Size & {set: SiteIconSet}) => {
  const sizes = set
    .map(({path, width}) => ({height: width, uri: path, width}))
    .sort((a, b) => a.width - b.width)
  const style = {flexShrink: 0, height: size, width: size}
  return sizes.length ? <RequireImage src={sizes} style={style} /> : <Box style={style} />
}

/** The one of a site's marks that suits the theme. */
export const useThemedSet = (icons: SiteIcons, name: 'siteIcon' | 'siteIconFull') =>
  icons[use(DarkModeContext) ? (`${name}Darkmode` as const) : name]

export const ThemedSiteIcon = ({icons, ...size}: Size & {icons: SiteIcons}) => (
  <SiteIcon {...size} set={useThemedSet(icons, size.full ? 'siteIconFull' : 'siteIcon')} />
)

/** The large mark, with the state of a proof at its corner. */
export const BadgedSiteIcon = ({badge, set}: {badge: IconType; set: SiteIconSet}) => (
  <Box style={centred}>
    <SiteIcon full set={set} />
    <Box style={corner}>
      <Icon type={badge} />
    </Box>
  </Box>
)

const centred = {alignSelf: 'center'} as const
const corner = {bottom: -8, position: 'absolute', right: -10} as const
