import {Linking} from 'react-native'

// Links come from other people's messages and profiles. These would run in the app or read what is its own.
const refused = new Set(['blob:', 'data:', 'file:', 'intent:', 'javascript:'])

const isRefused = (url: string) => {
  try {
    return refused.has(new URL(url).protocol)
  } catch {
    return false
  }
}

/** Hands a link to the system, which opens it in the app that it belongs to. */
const openURL = (url?: string) => {
  if (!url) {
    console.log('Skipping null url click')
  } else if (isRefused(url)) {
    console.warn('Refused to open a link', url)
  } else {
    Linking.openURL(url).catch((error: unknown) => console.warn('An error occurred', error))
  }
}

export default openURL
