const key = 'cachedCopies'

export const readCopyList = () => localStorage.getItem(key) ?? ''

export const writeCopyList = (text: string) => localStorage.setItem(key, text)

export const findPastedPictures = (): ReadonlyArray<string> => []

export const isLeftOver = (_path: string) => false

export const clearShares = () => {}

/** A page has no say over what the browser keeps. */
export const clearTraces = async () => {}
