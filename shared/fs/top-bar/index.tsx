import {Box, ProgressIndicator} from '@/common-adapters'
import {getPathItem} from '@/constants/fs/path-items'
import {type FsPath, getPathLevel, isInTlf} from '@/constants/fs/paths'
import type {RootState} from '@/reducers'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {SyncToggle} from './sync-toggle'

const isLoading = ({fs}: RootState, path: FsPath) => {
  if (!isInTlf(path)) return !fs.tlfs.private.size
  const item = getPathItem(fs.pathItems, path)
  return item.type === 'unknown' || (item.type === 'folder' && item.progress === 'pending')
}

/** The thin bar above a folder's rows. */
export const TopBar = ({path}: {path: FsPath}) => {
  const styles = useStyles()
  const loading = useSelector(state => isLoading(state, path))
  return (
    <Box style={styles.bar}>
      <Box style={styles.spinner}>{loading && <ProgressIndicator style={styles.spinner} />}</Box>
      {getPathLevel(path) === 3 && <SyncToggle tlfPath={path} />}
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  bar: {
    alignItems: 'center',
    backgroundColor: colors.blueLighter3,
    flexDirection: 'row',
    height: 40,
    justifyContent: 'space-between',
    paddingHorizontal: globalMargins.small,
    width: '100%',
  },
  spinner: {height: 18, width: 18},
}))
