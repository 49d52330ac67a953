/*
 * Draws the icons for files and folders on the small square. Plain ones come from shared helpers,
 * while folders have two of their own: one puts a symbol on the front, the other makes the folder
 * smaller to leave room for a corner mark.
 */
import {type Drawing, flat, symbol, thing} from '../art'
import {box} from '../shapes'
import {alone, icon, mark, marked, one} from './parts'

const folderThing = thing('folder', -2, -2, 68, 'azure', {base: 'blue'})

/**
 * The face is 24 wide at 20, 25, so its centre is 32, 37: below the middle of the square, on the
 * front of the folder. Without a face the folder stays blank.
 */
const folder = (face?: string, ...more: Drawing['parts']) =>
  icon(folderThing, ...(face ? [symbol(face, 20, 25, 24, 'ink', 'fill')] : []), ...more)

/**
 * Same place and size as other marked things, but with the blue base that the plain folder has.
 */
const markedFolder = (kind: Parameters<typeof mark>[0]) =>
  icon(thing('folder', -3, -4, 63, 'azure', {base: 'blue'}), mark(kind))

export const files: Record<string, Drawing> = {
  'addon-file-downloading': alone('receive'),
  'addon-file-uploading': alone('send'),
  'addon-file-uploading-error': alone('broken'),
  'addon-file-uploading-offline': alone('wait'),
  file: one('file'),
  'file-delete': marked('file', 'blue', 'delete'),
  'file-placeholder': icon(flat(box(13, 7, 38, 50, 5), 'silver')),
  'file-tarnwrap': icon(thing('file', -2, -2, 68, 'lilac'), symbol('lock-simple', 19, 24, 26, 'purple')),
  'file-txt': one('file-text'),
  'file-uploading': marked('file', 'blue', 'send'),
  folder: folder(),
  'folder-copy': markedFolder('copy'),
  'folder-default': folder(),
  'folder-move': markedFolder('move'),
  'folder-placeholder': icon(flat(box(7, 18, 50, 35, 4), 'silver'), flat(box(7, 11, 24, 16, 4), 'silver')),
  'folder-private': folder('lock-simple'),
  'folder-public': folder('globe-hemisphere-west'),
  'folder-success': markedFolder('success'),
  'folder-team': folder('users-three'),
  film: one('film-strip', 'azure'),
  'onboarding-folder': folder('lock-simple'),
  terminal: one('terminal-window', 'blue'),
}
