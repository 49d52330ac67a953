/*
 * Shows the action menu of a path and ties the download started from it to the life of the menu.
 * The view in the shared `pathItemActionMenu` state chooses between the list of actions and a
 * question about a large file. A yes starts the save or the share and goes back to the previous
 * view. The menu closes by itself once the download is handed on, while closing it by hand gives
 * the download up.
 */
import {useEffect, useRef} from 'react'
import {Box2, FloatingMenu, Text} from '@/common-adapters'
import {
  createCancelDownload,
  createDismissDownload,
  createSaveMedia,
  createSetPathItemActionMenuView,
  createShareNative,
} from '@/constants/actions/fs'
import type {FsPath} from '@/constants/fs/paths'
import {humanReadableFileSize} from '@/constants/fs/sizes'
import {globalMargins} from '@/styles'
import {useDispatch, useEvent, useSelector} from '@/util/container'
import {useFsWatchDownloadForMobile} from '../hooks/downloads'
import {usePathItem} from '../hooks/paths'
import {useFsDownloadStatus} from '../hooks/subscriptions'
import {PathItemInfo} from '../path-item-info'
import type {MenuMode} from './layout'
import {useMenuItems} from './use-menu-items'

const ConfirmHeader = ({isSaving, path}: {isSaving: boolean; path: FsPath}) => {
  const size = humanReadableFileSize(usePathItem(path).size)
  return (
    <Box2 centerChildren fullWidth direction="vertical" gap="small" style={confirmStyle}>
      <Text center type="Header">{`Continue to ${isSaving ? 'save' : 'share'}?`}</Text>
      <Text center type="Body">
        {isSaving
          ? `You are about to download a ${size} file.`
          : `The file will be downloaded and its size is ${size}.`}
      </Text>
    </Box2>
  )
}

const confirmStyle = {padding: globalMargins.medium}

/** Sees the download of "Save" or "Send to another app" to its end. Returns how to close the menu before that. */
const useTrackedDownload = (onHidden: () => void) => {
  const dispatch = useDispatch()
  const {downloadID, downloadIntent} = useSelector(state => state.fs.pathItemActionMenu)
  const isHandedOn = useFsWatchDownloadForMobile(downloadID ?? '', downloadIntent)
  const giveUp = useEvent((id: string) => {
    dispatch(createCancelDownload({downloadID: id}))
    dispatch(createDismissDownload({downloadID: id}))
  })
  const hide = useEvent(onHidden)
  // This path calls `hide` and not the returned closer, since the closer would cancel a download
  // that has just been handed on.
  useEffect(() => {
    if (isHandedOn) hide()
  }, [hide, isHandedOn])
  // One that runs gives way only when the next has really started.
  const running = useRef(downloadID)
  // When the ID goes from `a` to `b`, `a` is cancelled and dismissed. On the first run the ref
  // already holds the current ID, so nothing is given up.
  useEffect(() => {
    if (running.current && downloadID && running.current !== downloadID) giveUp(running.current)
    running.current = downloadID
  }, [downloadID, giveUp])
  // `onHidden` may clear the shared state, as `PathItemAction` does, but the ID was captured at
  // render and is still there for `giveUp`.
  return () => {
    hide()
    if (downloadID) giveUp(downloadID)
  }
}

export const PathItemActionMenu = ({
  mode,
  onHidden,
  path,
}: {
  mode: MenuMode
  onHidden: () => void
  path: FsPath
}) => {
  const dispatch = useDispatch()
  const {previousView, view} = useSelector(state => state.fs.pathItemActionMenu)
  useFsDownloadStatus()
  const leave = useTrackedDownload(onHidden)
  const items = useMenuItems(path, mode, leave)
  const isSaving = view === 'confirm-save-media'
  const isAsking = isSaving || view === 'confirm-send-to-other-app'
  const confirm = () => {
    dispatch(isSaving ? createSaveMedia({path}) : createShareNative({path}))
    dispatch(createSetPathItemActionMenuView({view: previousView}))
  }
  // With no items the leading divider goes too: `false` takes its place in the list.
  return (
    <FloatingMenu
      visible
      closeText="Cancel"
      header={isAsking ? <ConfirmHeader isSaving={isSaving} path={path} /> : <PathItemInfo path={path} />}
      items={
        isAsking
          ? ['Divider', {icon: 'iconfont-check', onClick: confirm, title: 'Yes, continue'}]
          : [items.length > 0 && 'Divider', ...items]
      }
      onHidden={leave}
    />
  )
}
