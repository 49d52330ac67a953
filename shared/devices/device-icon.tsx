import type {ComponentProps} from 'react'
import {Icon, isValidIconType} from '@/common-adapters'
import {type Device, numBackgrounds} from '@/constants/devices'

interface Props {
  /** The app runs on it. */
  current?: boolean
  device: Pick<Device, 'deviceNumberOfType' | 'type'>
  size: 32 | 48 | 64 | 96
  style?: ComponentProps<typeof Icon>['style']
}

const shapes = {backup: 'paper-key', desktop: 'computer', mobile: 'phone'} as const

/** Each device of a kind has a background of its own, by which its user knows it. */
export const DeviceIcon = ({current, device: {deviceNumberOfType, type}, size, style}: Props) => {
  const background = (deviceNumberOfType % numBackgrounds) + 1
  const wanted = `icon-${shapes[type]}-${current ? 'success-' : ''}background-${background}-${size}`
  return <Icon style={style} type={isValidIconType(wanted) ? wanted : `icon-${shapes[type]}-${size}`} />
}
