/*
 * Chooses how to show a path that is not a folder. An image is passed on to the bare preview, a
 * symlink or a file with a known context goes to the normal preview, and anything else shows
 * loading or a reload. The metadata load belongs to the caller, while the file context is loaded
 * here.
 */
import {useIsFocused} from '@react-navigation/native'
import {useEffect, useRef} from 'react'
import {LoadFailed, Reload} from '@/common-adapters'
import {createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import {emptyFileContext} from '@/constants/fs/path-items'
import type {FsPath} from '@/constants/fs/paths'
import {GUIViewType} from '@/constants/protocol/zarnith1/enums'
import {niceError} from '@/engine/errors'
import {useDispatch} from '@/util/container'
import {type FsPathLoad, useFileContextOf, useFsFileContext, usePathItem} from './common'
import {NormalPreview} from './filepreview/normal-preview'
import {Loading} from './simple-screens/loading'

/** A picture takes the whole display in this screen's place, so that closing it leads back to its folder. */
const useBarePreview = (path: FsPath, isImage: boolean) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const hasLeft = useRef(false)
  useEffect(() => {
    // Navigating up while another screen has the focus would remove that one, so the effect waits.
    // The ref keeps it from leaving twice.
    if (!isImage || !isFocused || hasLeft.current) return
    hasLeft.current = true
    dispatch(createNavigateUp())
    dispatch(createNavigateAppend({path: [{props: {path}, selected: 'barePreview'}]}))
  }, [dispatch, isFocused, isImage, path])
}

/** Shows what is no folder, once the service has told how. */
export const FileScreen = ({metadata, path}: {metadata: FsPathLoad; path: FsPath}) => {
  const {onUrlError, ...context} = useFsFileContext(path)
  const fileContext = useFileContextOf(path)
  const {type} = usePathItem(path)
  const isImage = fileContext.viewType === GUIViewType.image
  useBarePreview(path, isImage)
  if (isImage) return <Loading />
  // The context is compared by identity, so an equal copy of the empty one would count as loaded.
  if (type === 'symlink' || (type === 'file' && fileContext !== emptyFileContext))
    return (
      <>
        {metadata.error && <LoadFailed error={metadata.error} what="its details" onRetry={metadata.reload} />}
        <NormalPreview isLatest={metadata.hasLoaded} path={path} onUrlError={onUrlError} />
      </>
    )
  // For a file it is the context that is still missing, otherwise the metadata. The reload thus
  // repeats the load that holds the screen up.
  const {error, reload} = type === 'file' ? context : metadata
  return error ? <Reload reason={niceError(error)} onReload={reload} /> : <Loading />
}
