import type {FilesModals, FilesScreens} from '@/constants/routes/fs'
import type {Samples} from './samples'

const path = '/zarnith/private/alice/notes.txt'

export const fs: Samples<FilesModals & FilesScreens> = () => ({
  barePreview: {path},
  confirmDelete: {mode: 'row', path},
  destinationPicker: {index: 0},
})
