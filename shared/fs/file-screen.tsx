import {useIsFocused} from '@react-navigation/native'
import {useEffect, useRef, useState} from 'react'
import {Reload} from '@/common-adapters'
import {createLoadFileContext, createLoadPathMetadata} from '@/constants/actions/fs'
import {createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import {emptyFileContext} from '@/constants/fs/path-items'
import type {FsPath} from '@/constants/fs/paths'
import {GUIViewType} from '@/constants/protocol/zarnith1/enums'
import {useDispatch, useSelector} from '@/util/container'
import {useFileContextOf, useFsFileContext, usePathItem} from './common'
import {NormalPreview} from './filepreview/normal-preview'
import {Loading} from './simple-screens/loading'

/** A picture takes the whole display in this screen's place, so that closing it leads back to its folder. */
const useBarePreview = (path: FsPath, isImage: boolean) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const hasLeft = useRef(false)
  useEffect(() => {
    if (!isImage || !isFocused || hasLeft.current) return
    hasLeft.current = true
    dispatch(createNavigateUp())
    dispatch(createNavigateAppend({path: [{props: {path}, selected: 'barePreview'}]}))
  }, [dispatch, isFocused, isImage, path])
}

/** Shows what is no folder, once the service has told how. */
export const FileScreen = ({path}: {path: FsPath}) => {
  const onUrlError = useFsFileContext(path)
  const fileContext = useFileContextOf(path)
  const {type} = usePathItem(path)
  const isImage = fileContext.viewType === GUIViewType.image
  useBarePreview(path, isImage)
  if (isImage) return <Loading />
  if (type !== 'symlink' && (type === 'unknown' || fileContext === emptyFileContext))
    return <StillLoading path={path} />
  return <NormalPreview path={path} onUrlError={onUrlError} />
}

/** A load that fails leaves a red bar, and then a spinner would only mislead. */
const StillLoading = ({path}: {path: FsPath}) => {
  const dispatch = useDispatch()
  const errors = useSelector(state => state.fs.errors)
  const [errorsBefore, setErrorsBefore] = useState(errors)
  const {type} = usePathItem(path)
  if (errors === errorsBefore) return <Loading />
  const retry = () => {
    setErrorsBefore(errors)
    dispatch(type === 'file' ? createLoadFileContext({path}) : createLoadPathMetadata({path}))
  }
  return <Reload reason={errors.at(-1) ?? ''} onReload={retry} />
}
