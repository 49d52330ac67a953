/*
 * Turns the sync or upload state of a path into a small drawing with words to go with it. A status
 * is either a number, for the share already synced, or one of a set of names. The number is drawn
 * as a pie slice, three of the names as an upload icon and the rest as coloured glyphs. The words
 * become a tooltip where the caller asks for one on press, and otherwise a label for screen
 * readers.
 */
import {Box, Icon, WithTooltip} from '@/common-adapters'
import {getPathItem, isFolder} from '@/constants/fs/path-items'
import {type FsPath, getPathVisibility, isInTlf} from '@/constants/fs/paths'
import {getPathStatusIconInMergeProps, getUploadIconForTlfType} from '@/constants/fs/status'
import {getTlfFromPath} from '@/constants/fs/tlfs'
import type {RootState} from '@/reducers'
import {globalMargins, useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {capitalize} from '@/util/words'
import {PieSlice} from './pie-slice'
import {UploadIcon} from './upload-icon'

/**
 * Inside a folder the status comes from the item and the paths being synced. Above that level it
 * sums up a whole type of folders, and a path without a type stops at the `&&`, before it is used
 * to index `fs.tlfs`.
 */
const statusOf = ({fs}: RootState, path: FsPath) => {
  if (isInTlf(path))
    return getPathStatusIconInMergeProps(
      fs.znfsDaemonStatus,
      getTlfFromPath(fs.tlfs, path),
      getPathItem(fs.pathItems, path),
      fs.uploads.syncingPaths,
      path
    )
  const tlfType = getPathVisibility(path)
  return tlfType && getUploadIconForTlfType(fs.znfsDaemonStatus, fs.uploads, fs.tlfs[tlfType], tlfType)
}

type Status = NonNullable<ReturnType<typeof statusOf>>

/**
 * The three upload states are absent, because `StatusDrawing` returns for them before it looks
 * here. A new named status needs an entry here or a branch there.
 */
const glyphs = {
  'awaiting-to-sync': {color: 'blue', type: 'iconfont-clock'},
  'local-conflict': {color: 'red', type: 'iconfont-exclamation'},
  'online-only': {color: 'blue', type: 'iconfont-cloud'},
  'sync-error': {color: 'red', type: 'iconfont-exclamation'},
  synced: {color: 'green', type: 'iconfont-success'},
  unknown: {color: 'greyDark', type: 'iconfont-circle'},
} as const

/**
 * Rounding down keeps the text from reaching 100% early: 0.456 reads as 45% and 0.999 as 99%.
 */
const tooltipOf = (status: Status, kind: 'file' | 'folder') =>
  typeof status === 'number'
    ? `Syncing ${Math.floor(status * 100)}%...`
    : {
        'awaiting-to-sync': 'Waiting to sync',
        'awaiting-to-upload': `Local ${kind}. Upload will start once you get back online.`,
        'local-conflict': 'Local view of a conflicted folder.',
        'online-only': 'Online only',
        'sync-error': `${capitalize(kind)} couldn't sync`,
        synced: 'Synced',
        unknown: 'Unknown sync state',
        uploading: 'Uploading...',
        'uploading-stuck': 'Stuck in conflict resolution. Upload will start once you resolve conflict.',
      }[status]

const StatusDrawing = ({status}: {status: Status}) => {
  const colors = useColors()
  // A share of 0.25 gives a slice of 90 degrees. The number has to be dealt with first, since what
  // follows looks the status up by name.
  if (typeof status === 'number') return <PieSlice degrees={360 * status} />
  if (status === 'awaiting-to-upload' || status === 'uploading' || status === 'uploading-stuck')
    return <UploadIcon uploadIcon={status} />
  return <Icon color={colors[glyphs[status].color]} sizeType="Small" type={glyphs[status].type} />
}

/** How far a path is synced or uploaded. */
export const PathStatusIcon = ({
  path,
  showTooltipOnPressMobile,
}: {
  path: FsPath
  showTooltipOnPressMobile?: boolean
}) => {
  const status = useSelector(state => statusOf(state, path))
  const kind = useSelector(({fs}) => (isFolder(path, getPathItem(fs.pathItems, path)) ? 'folder' : 'file'))
  // With no status there are no words either. A path inside a folder keeps an empty box in place
  // of the icon, and one above that level gets the root icon.
  if (!status)
    return isInTlf(path) ? <Box style={emptyPlace} /> : <Icon sizeType="Small" type="iconfont-root" />
  const words = tooltipOf(status, kind)
  return showTooltipOnPressMobile ? (
    <WithTooltip isDrawing multiline showOnPressMobile tooltip={words}>
      <StatusDrawing status={status} />
    </WithTooltip>
  ) : (
    <Box aria-label={words} role="img">
      <StatusDrawing status={status} />
    </Box>
  )
}

/**
 * The sides match those of the picture in `UploadIcon`, so a neighbour does not shift when an
 * upload status comes or goes.
 */
const emptyPlace = {height: globalMargins.small, width: globalMargins.small}
