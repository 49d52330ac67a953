/*
 * Picks the icon for a path and puts a mark or a count on its corner. Two selectors reduce the
 * store to an icon name and a badge. Both are plain strings or numbers, so a store change that
 * leaves them equal doesn't draw the icon again. The badge's type decides how it is drawn: a
 * string is an icon, a number a count.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import {Badge, Box, Icon} from '@/common-adapters'
import type {IconType} from '@/common-adapters/icon'
import {getPathItem, isFolder} from '@/constants/fs/path-items'
import {type FsPath, getPathLevel, getPathVisibility} from '@/constants/fs/paths'
import {computeBadgeNumberForTlfList} from '@/constants/fs/tlfs'
import {getDownloadIntent} from '@/constants/fs/transfers'
import type {RootState} from '@/reducers'
import {styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'

type Size = 16 | 32 | 48 | 96

interface ItemIconProps {
  /** Among top-level folders of several types, each shows its own. */
  mixedMode?: boolean
  path: FsPath
  size: Size
  style?: StyleProp<ViewStyle>
}

/**
 * Only folders are capped: at 96 a file gets 'icon-file-96', a plain folder 'icon-folder-64'.
 */
const folderSize = (size: Size) => (size === 96 ? 64 : size)

/**
 * Level 2 is the list of one type, level 3 a single top-level folder. At size 32 a private one at
 * level 3 is 'icon-folder-32', or 'icon-folder-private-32' in mixed mode; deeper down it is plain.
 * Public folders show their type at every level.
 */
const iconOf = ({fs}: RootState, path: FsPath, size: Size, mixedMode?: boolean): IconType => {
  if (!isFolder(path, getPathItem(fs.pathItems, path))) return `icon-file-${size}`
  const level = getPathLevel(path)
  const tlfType = getPathVisibility(path)
  return tlfType && (tlfType === 'public' || level === 2 || (level === 3 && mixedMode))
    ? `icon-folder-${tlfType}-${folderSize(size)}`
    : `icon-folder-${folderSize(size)}`
}

/**
 * A list of top-level folders returns its count first, so it never shows the download mark.
 * Elsewhere 0 stands for no badge.
 */
const badgeOf = ({fs}: RootState, path: FsPath): IconType | number => {
  const tlfType = getPathLevel(path) === 2 && getPathVisibility(path)
  if (tlfType) return computeBadgeNumberForTlfList(fs.tlfs[tlfType])
  return getDownloadIntent(path, fs.downloads, fs.pathItemActionMenu) ? 'icon-addon-file-downloading' : 0
}

/**
 * Side of the download mark for each icon size; the count doesn't use it.
 */
const badgeSizes = {16: 12, 32: 16, 48: 16, 96: 24}

export const ItemIcon = ({mixedMode, path, size, style}: ItemIconProps) => {
  const styles = useStyles()
  const icon = useSelector(state => iconOf(state, path, size, mixedMode))
  const badge = useSelector(state => badgeOf(state, path))
  const side = badgeSizes[size]
  return (
    <Box style={style}>
      <Icon type={icon} />
      {typeof badge === 'string' ? (
        <Icon fontSize={side} style={[styles.mark, {height: side, width: side}]} type={badge} />
      ) : (
        badge > 0 && <Badge badgeNumber={badge} badgeStyle={styles.count} />
      )}
    </Box>
  )
}

/**
 * Both are placed against the Box around the icon, and the negative offsets let them stick out
 * past its edge.
 */
const useStyles = styleSheetCreate(colors => ({
  count: {position: 'absolute', right: -8, top: -4},
  mark: {bottom: 0, color: colors.greyDarker, position: 'absolute', right: -4},
}))
