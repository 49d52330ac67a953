import {use} from 'react'
import type {IconType} from '@/common-adapters/icon'
import type {ServiceId} from '@/constants/team-building'
import {colors, DarkModeContext} from '@/styles'

interface ServiceLook {
  accent: string
  accentInDark?: string
  badge?: boolean
  icon: IconType
  label: string
  /** The two lines on its tab. */
  longLabel: readonly [string, string]
  /** Completes "Search". */
  placeholder: string
}

const blues = {accent: colors.blueDark, accentInDark: colors.blueLight}

const network = (label: string, icon: IconType, accent: string): ServiceLook => ({
  accent,
  icon,
  label,
  longLabel: [`A ${label}`, 'user'],
  placeholder: label,
})

export const serviceLooks: Readonly<Record<ServiceId, ServiceLook>> = {
  email: {
    ...blues,
    badge: true,
    icon: 'iconfont-mention',
    label: 'Email',
    longLabel: ['An email', 'address'],
    placeholder: 'email',
  },
  facebook: {
    ...network('Facebook', 'iconfont-identity-facebook', '#3B5998'),
    accentInDark: colors.blueLight,
  },
  github: {...network('GitHub', 'iconfont-identity-github', '#333'), accentInDark: '#E7E8E8'},
  hackernews: {
    ...network('Hacker News', 'iconfont-identity-hn', '#FF6600'),
    longLabel: ['A Hacker', 'News user'],
  },
  phone: {
    ...blues,
    badge: true,
    icon: 'iconfont-number-pad',
    label: 'Phone',
    longLabel: ['A phone', 'number'],
    placeholder: 'phone',
  },
  reddit: network('Reddit', 'iconfont-identity-reddit', '#ff4500'),
  twitter: network('Twitter', 'iconfont-identity-twitter', '#1DA1F2'),
  zarnith: {
    ...blues,
    icon: 'iconfont-contact-book',
    label: 'Zarnith and contacts',
    longLabel: ['Zarnith &', 'Contacts'],
    placeholder: 'Zarnith & contacts',
  },
}

export const useAccentColor = (service: ServiceId) => {
  const {accent, accentInDark = accent} = serviceLooks[service]
  return use(DarkModeContext) ? accentInDark : accent
}
