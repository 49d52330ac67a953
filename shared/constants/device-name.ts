const badDeviceChars = /[^a-zA-Z0-9-_' ]/g
const normalizeDeviceRE = /[^a-zA-Z0-9]/
const goodDeviceRE = /^[a-zA-Z0-9][ _'a-zA-Z0-9+‘’—–-]*$/
const badDeviceRE = / {2}|[ '_-]$|['_-] ?['_-]/

export const maxDeviceNameLength = 64
export const deviceNameInstructions =
  'Your device name must have 3-64 characters and not end with punctuation.'

/** What is kept of a typed name. Keyboards have many apostrophes, of which a name knows one. */
export const cleanDeviceName = (name: string) => name.replace(/[‘’`´]/g, "'").replace(badDeviceChars, '')

export const isValidDeviceName = (name: string) => {
  const {length} = name.replace(normalizeDeviceRE, '')
  return length >= 3 && length <= maxDeviceNameLength && goodDeviceRE.test(name) && !badDeviceRE.test(name)
}
