/*
 * Draws a platform's logo with a badge laid over its bottom right corner. The platform's name
 * picks the logo from a fixed table, the caller picks the badge, and both are drawn by `Icon`.
 */
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {Box} from '../layout/box'
import {Icon, type IconType} from '.'

const website = 'icon-website-64'

/**
 * `satisfies` checks the names against the catalogue but keeps the keys literal, so `Props` can
 * take its platforms from here.
 */
const logos = {
  btc: 'icon-bitcoin-logo-64',
  dns: website,
  dnsOrGenericWebSite: website,
  facebook: 'icon-facebook-logo-64',
  github: 'icon-github-logo-64',
  hackernews: 'icon-hacker-news-logo-64',
  http: website,
  https: website,
  pgp: 'icon-pgp-key-64',
  reddit: 'icon-reddit-logo-64',
  twitter: 'icon-twitter-logo-64',
  vorlix: website,
  web: website,
  zcash: 'icon-zcash-logo-64',
} as const satisfies Record<string, IconType>

interface Props {
  /** How far the proof has come: a badge at the logo's corner. */
  overlay: IconType
  platform: keyof typeof logos
  style?: StyleProp<ViewStyle>
}

/** The logo of a place where people prove who they are. */
export const PlatformIcon = ({overlay, platform, style}: Props) => (
  <Box style={[styles.box, style]}>
    <Icon type={logos[platform]} />
    <Box style={[styles.badge, platform === 'pgp' && styles.keyBadge]}>
      <Icon type={overlay} />
    </Box>
  </Box>
)

/**
 * `keyBadge` comes later in the style list and wins: for `pgp` the badge sits 2 points higher and
 * 5 further left.
 */
const styles = StyleSheet.create({
  badge: {bottom: -4, position: 'absolute', right: -1},
  box: {alignSelf: 'center'},
  keyBadge: {bottom: -2, right: 4},
})
