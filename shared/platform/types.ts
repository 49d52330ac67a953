import type {AppStateStatus} from 'react-native'

/** What happens to the app from outside. */
export interface AppEvents {
  /** It came to the front or left it. */
  appState: (next: AppStateStatus) => void
  colorScheme: () => void
  /** A link was opened with it. */
  url: (url: string) => void
}

export type KeyHandler = (key: string) => void

export type Permission = 'denied' | 'granted' | 'undetermined'

/** An entry of the phone's address book. */
export interface Contact {
  emails: ReadonlyArray<{address: string; id: string; label: string}>
  id: string
  name: string
  phones: ReadonlyArray<{id: string; label: string; number: string}>
  pictureUri?: string
}

export interface Position {
  /** In metres. */
  accuracy: number | null
  latitude: number
  longitude: number
}

/** The oldest first. */
export type PositionsHandler = (positions: ReadonlyArray<Position>) => void

/** What another app has shared: a file or a text. */
export interface SharedItem {
  localPath?: string
  text?: string
}

export type MediaKind = 'mixed' | 'photo' | 'video'

export interface LibraryOptions {
  /** From 0 to 1. Anything below 1 draws the picture anew, and stops one that moves. */
  quality?: number
  several?: boolean
}

export interface PickedItem {
  height: number
  uri: string
  width: number
}

export interface PickResult {
  assets: ReadonlyArray<PickedItem>
  canceled: boolean
}

export interface Recording {
  /** Where the sound will lie once the recording has been stopped. */
  path: string
  start: () => void
  stop: () => Promise<void>
}

export interface WebPageProps {
  autoPlay: boolean
  /** For a text: how it looks. */
  css?: string
  /** Somebody else's file, in which no script runs. */
  isForeign: boolean
  /** Asked before the page gives way to another. */
  mayGoTo: (url: string) => boolean
  onError: (description: string) => void
  onLoadEnd: () => void
  onLoadStart: () => void
  /** From 0 to 1. */
  onProgress: (ratio: number) => void
  url: string
}

export interface VideoPlayerProps {
  /** Without controls and without end; it plays for as long as `autoPlay` is set. */
  asLoop?: boolean
  autoPlay: boolean
  /** Fills its place, at the cost of its edges. */
  cover?: boolean
  muted?: boolean
  onError: (error: {message: string}) => void
  /** A sound has no picture. */
  onLoad?: (hasPicture: boolean) => void
  source: string
}
