/*
 * Offers a menu that picks a photo or a video and uploads it into the folder at the path.
 */
import {Icon, useMenu} from '@/common-adapters'
import {createPickAndUpload} from '@/constants/actions/fs'
import type {FsPath} from '@/constants/fs/paths'
import {useDispatch} from '@/util/container'
import {usePathItem} from './hooks/paths'

export const UploadButton = ({path}: {path: FsPath}) => {
  const dispatch = useDispatch()
  const {type, writable} = usePathItem(path)
  const {popup, toggleShowingPopup} = useMenu(() => ({
    items: [
      {
        onClick: () => dispatch(createPickAndUpload({parentPath: path, type: 'photo'})),
        title: 'Upload photo',
      },
      {
        onClick: () => dispatch(createPickAndUpload({parentPath: path, type: 'video'})),
        title: 'Upload video',
      },
    ],
  }))
  // This return has to stay below `useMenu`: the hooks must run in the same order on each render,
  // also when the item turns into a writable folder later.
  if (type !== 'folder' || !writable) return null
  return (
    <>
      <Icon hint="Upload" padding="tiny" type="iconfont-upload" onClick={toggleShowingPopup} />
      {popup}
    </>
  )
}
