import type {ReactNode} from 'react'

/** A text, or a file of the phone. */
export type Dropped = {content: string} | {originalPath: string}

export interface DropViewProps {
  children: ReactNode
  onDropped: (items: ReadonlyArray<Dropped>) => void
  onFailed: (error: unknown) => void
}
