import {use} from 'react'
import type {IconType} from '@/common-adapters/icon'
import type {ServiceId} from '@/constants/team-building'
import {DarkModeContext, useColors} from '@/styles'

interface ServiceLook {
  /** Our own blue, if none is given. */
  accent?: string
  accentInDark?: string
  badge?: boolean
  icon: IconType
  label: string
  /** The two lines on its tab. */
  longLabel: readonly [string, string]
  /** Completes "Search". */
  placeholder: string
}

const network = (label: string, icon: IconType, accent: string): ServiceLook => ({
  accent,
  icon,
  label,
  longLabel: [`A ${label}`, 'user'],
  placeholder: label,
})

export const serviceLooks: Readonly<Record<ServiceId, ServiceLook>> = {
  email: {
    badge: true,
    icon: 'iconfont-mention',
    label: 'Email',
    longLabel: ['An email', 'address'],
    placeholder: 'email',
  },
  facebook: {
    ...network('Facebook', 'iconfont-identity-facebook', '#3B5998'),
    accentInDark: '#73A6FF',
  },
  github: {...network('GitHub', 'iconfont-identity-github', '#333'), accentInDark: '#E7E8E8'},
  hackernews: {
    ...network('Hacker News', 'iconfont-identity-hn', '#FF6600'),
    longLabel: ['A Hacker', 'News user'],
  },
  phone: {
    badge: true,
    icon: 'iconfont-number-pad',
    label: 'Phone',
    longLabel: ['A phone', 'number'],
    placeholder: 'phone',
  },
  reddit: network('Reddit', 'iconfont-identity-reddit', '#ff4500'),
  twitter: network('Twitter', 'iconfont-identity-twitter', '#1DA1F2'),
  zarnith: {
    icon: 'iconfont-contact-book',
    label: 'Zarnith and contacts',
    longLabel: ['Zarnith &', 'Contacts'],
    placeholder: 'Zarnith & contacts',
  },
}

export const useAccentColor = (service: ServiceId) => {
  const {blueDarkOrBlueLight} = useColors()
  const {accent = blueDarkOrBlueLight, accentInDark = accent} = serviceLooks[service]
  return use(DarkModeContext) ? accentInDark : accent
}
