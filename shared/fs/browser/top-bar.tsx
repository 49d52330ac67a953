/*
 * Shows a sync switch for paths at level 3 and nothing for others. Switching on dispatches at
 * once, while switching off only opens a popup whose single item dispatches. The switch follows
 * the mode in the store rather than the tap, so it stays on while the question is open.
 */
import {Box, Switch, useMenu} from '@/common-adapters'
import {createSetTlfSyncConfig} from '@/constants/actions/fs'
import {syncToggleWaitingKey} from '@/constants/fs/ids'
import {type FsPath, getPathLevel} from '@/constants/fs/paths'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useAnyWaiting, useDispatch} from '@/util/container'
import {Question, usePathItem, useTlfOf} from '../common'

/** Keeps a whole top-level folder on the phone. Giving that up deletes files, and so asks first. */
const SyncToggle = ({tlfPath}: {tlfPath: FsPath}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  // A mode that is neither 'enabled' nor 'disabled' shows the switch as off, and a tap then turns
  // sync on for the whole folder.
  const {mode} = useTlfOf(tlfPath).syncConfig
  const item = usePathItem(tlfPath)
  // The key names no folder, so whatever waits under it holds back the switch and the popup's item
  // in whichever folder is open.
  const waiting = useAnyWaiting(syncToggleWaitingKey)
  const sync = (enabled: boolean) => dispatch(createSetTlfSyncConfig({enabled, tlfPath}))
  const {popup, toggleShowingPopup} = useMenu(() => ({
    header: (
      <Question
        text="This will delete your local copies of all the files in this folder."
        title="Unsync this folder now?"
      />
    ),
    items: [
      {
        danger: true,
        disabled: waiting,
        icon: 'iconfont-cloud',
        inProgress: waiting,
        onClick: () => sync(false),
        title: waiting ? 'Unsyncing' : 'Yes, unsync',
      },
    ],
  }))
  // No children means empty only once the listing is loaded. The bar is hidden just for an empty
  // folder that isn't synced; with mode 'enabled' and 0 children it stays, so that sync can still
  // be turned off. The return comes after all hooks, whose order must not change between renders.
  const isKnownToBeEmpty = item.type === 'folder' && item.progress === 'loaded' && !item.children.size
  if (mode === 'disabled' && isKnownToBeEmpty) return null
  return (
    <Box style={styles.bar}>
      <Switch
        align="right"
        color="green"
        disabled={waiting}
        label="Sync on this device"
        on={mode === 'enabled'}
        onClick={() => (mode === 'enabled' ? toggleShowingPopup() : sync(true))}
      />
      {popup}
    </Box>
  )
}

/** Above the rows of a top-level folder, which is synced as a whole. */
export const TopBar = ({path}: {path: FsPath}) => getPathLevel(path) === 3 && <SyncToggle tlfPath={path} />

const useStyles = styleSheetCreate(colors => ({
  bar: {
    alignItems: 'flex-end',
    backgroundColor: colors.blueLighter3,
    height: 40,
    justifyContent: 'center',
    paddingHorizontal: globalMargins.small,
    width: '100%',
  },
}))
