import type {ReactNode} from 'react'

/** A browser finds every link, and its texts are copied. */
export const besideLoneLink = (words: ReadonlyArray<ReactNode>) => words
