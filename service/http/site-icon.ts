/*
 * Draws a square SVG for a site in one colour: its logo's path if it has one, else its filled
 * outline, else a bold globe.
 */
import {readLogo, readOutline} from '../../scripts/assets/outlines'
import {sites} from '../profile/sites'

/** A site's mark, or a globe for one that has none. */
export const siteIcon = (name: string, dark: boolean) => {
  // An unknown name yields {}, hence the globe in the theme's grey.
  const {colour = dark ? '#e8e8e8' : '#262626', logo, outline} = sites.get(name) ?? {}
  const mark = logo
    ? `<svg viewBox="0 0 24 24"><path d="${readLogo(logo)}"/></svg>`
    : outline
      ? readOutline(outline, 'fill')
      : readOutline('globe', 'bold')
  return `<svg xmlns="http://www.w3.org/2000/svg" width="192" height="192" fill="${colour}" color="${colour}">${mark}</svg>`
}
