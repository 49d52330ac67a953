import type {ComponentProps} from 'react'
import {Icon, isValidIconType} from '@/common-adapters'
import {type Device, numBackgrounds} from '@/constants/devices'

interface Props {
  /** The app runs on it. */
  current?: boolean
  device: Pick<Device, 'deviceNumberOfType' | 'type'>
  /** It is about to be revoked. */
  revoking?: boolean
  size: 32 | 48 | 64 | 96
  style?: ComponentProps<typeof Icon>['style']
}

const shapes = {backup: 'paper-key', desktop: 'computer', mobile: 'phone'} as const

/** Each device of a kind has a background of its own, by which its user knows it. */
export const DeviceIcon = ({current, device: {deviceNumberOfType, type}, revoking, size, style}: Props) => {
  const background = (deviceNumberOfType % numBackgrounds) + 1
  const shape = `icon-${shapes[type]}${revoking ? '-revoke' : ''}`
  const wanted = [`${shape}-${current ? 'success-' : ''}background-${background}-${size}`, `${shape}-${size}`]
  return <Icon style={style} type={wanted.find(isValidIconType) ?? `icon-${shapes[type]}-${size}`} />
}
