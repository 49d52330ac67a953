import {Linking} from 'react-native'

// These would run in the app or read what is its own.
const refused = new Set(['blob', 'data', 'file', 'intent', 'javascript'])

/** Read from the text as a browser does, since a browser also follows addresses that `URL` can't parse. */
const schemeOf = (url: string) => {
  const visible = [...url].filter(character => character > ' ').join('')
  return /^([a-z][a-z\d+.-]*):/i.exec(visible)?.[1]?.toLowerCase() ?? ''
}

const openIf = (mayOpen: (scheme: string) => boolean) => (url?: string) => {
  if (!url) {
    console.log('Skipping null url click')
  } else if (mayOpen(schemeOf(url))) {
    Linking.openURL(url).catch((error: unknown) => console.warn('An error occurred', error))
  } else {
    console.warn('Refused to open a link', url)
  }
}

/** For an address that another person or a server has chosen: only a web page opens. */
export const openWebURL = openIf(scheme => scheme === 'http' || scheme === 'https')

/** For an address of our own: the system opens it in the app that it belongs to. */
const openURL = openIf(scheme => !refused.has(scheme))

export default openURL
