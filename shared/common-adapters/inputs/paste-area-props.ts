/*
 * Describes how a paste area hands pasted files, or an error, to its owner.
 */
import type {ReactNode} from 'react'

interface PastedFile {
  error?: string
  /** A "file:" address. */
  uri: string
}

export type PasteHandler = (error: unknown, files: ReadonlyArray<PastedFile>) => void

export interface PasteAreaProps {
  children: ReactNode
  onPasteImage?: PasteHandler
}
