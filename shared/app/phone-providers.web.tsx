import type {ReactNode} from 'react'

/** A browser needs none of them, and their code would hold up the start. */
export const PhoneProviders = ({children}: {children: ReactNode}) => children
