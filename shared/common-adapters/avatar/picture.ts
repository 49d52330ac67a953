import {sourceOf} from '@/platform/files'
import type {IconType} from '../icon'
import {iconTypeToImgSet, urlsToImgSet} from '../icon/picture-sets'

/** The widths in pixels that every picture comes in. */
const formats = [192, 256, 960] as const

const byFormat = <Value>(make: (format: (typeof formats)[number]) => Value): Record<number, Value> =>
  Object.fromEntries(formats.map(format => [format, make(format)]))

const placeholders = {
  lighter: byFormat<IconType>(format => `icon-placeholder-avatar-lighter-${format}`),
  team: byFormat<IconType>(format => `icon-team-placeholder-avatar-${format}`),
  user: byFormat<IconType>(format => `icon-placeholder-avatar-${format}`),
}

export const placeholder = (kind: keyof typeof placeholders, size: number) =>
  iconTypeToImgSet(placeholders[kind], size)

interface ServerPicture {
  /** Host and port. */
  address: string
  /** Rises when the picture has changed, so that the new one is fetched. */
  count: number
  isDark: boolean
  isTeam: boolean
  name: string
  size: number
  token: string
}

export const serverPicture = ({address, count, isDark, isTeam, name, size, token}: ServerPicture) => {
  const whose = `typ=${isTeam ? 'team' : 'user'}&name=${encodeURIComponent(name)}`
  const how = `mode=${isDark ? 'dark' : 'light'}&token=${encodeURIComponent(token)}&count=${count}`
  return urlsToImgSet(
    byFormat(format => `http://${address}/av?${whose}&format=square_${format}&${how}`),
    size
  )
}

/** A picture from elsewhere. What is escaped in its address stays as it is. */
export const ownPicture = (url: string) => [
  {uri: encodeURI(sourceOf(url)).replace(/%25(?=[\da-f]{2})/gi, '%')},
]
