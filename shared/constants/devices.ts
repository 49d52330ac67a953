export type DeviceKind = 'mobile' | 'desktop' | 'backup'

export const stringToDeviceType = (text: string): DeviceKind => {
  switch (text) {
    case 'mobile':
    case 'desktop':
    case 'backup':
      return text
    default:
      console.warn('Unknown Device Type %s. Defaulting to `desktop`', text)
      return 'desktop'
  }
}
