import type {ReactElement} from 'react'

export interface FilesScreens {
  /** The root folder, if no path is given. */
  fsRoot: {path?: string}
}

export interface FilesModals {
  barePreview: {path: string}
  /** Opened from a row of a folder, or from the screen of the item itself. */
  confirmDelete: {mode: 'row' | 'screen'; path: string}
  /** One for each level of the folders that the user opens. */
  destinationPicker: {headerRightButton?: ReactElement; index: number}
}
