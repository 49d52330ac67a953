import {use} from 'react'
import {Box, Image} from '@/common-adapters'
import type {SiteIconSet, SiteIcons} from '@/constants/protocol/calls/tracking'
import {DarkModeContext} from '@/styles'

/** The mark of a site in its sharpest size. Without one, its room stays free. */
export const SiteIcon = ({full, set}: {full?: boolean; set: SiteIconSet}) => {
  const [sharpest] = [...set].sort((a, b) => b.width - a.width)
  const size = full ? large : small
  return sharpest ? <Image src={sharpest.path} style={size} /> : <Box style={size} />
}

/** The one of a site's marks that suits the theme. */
export const ThemedSiteIcon = ({full, icons}: {full?: boolean; icons: SiteIcons}) => {
  const name = full ? 'siteIconFull' : 'siteIcon'
  return <SiteIcon full={full} set={icons[use(DarkModeContext) ? (`${name}Darkmode` as const) : name]} />
}

const small = {flexShrink: 0, height: 18, width: 18}
const large = {flexShrink: 0, height: 64, width: 64}
