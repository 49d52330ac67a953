import type {FsPath} from '@/constants/fs/paths'
import {useSelector} from '@/util/container'

/** The text that narrows the rows of the folder; null while its field is closed. */
export const useFolderFilter = (path: FsPath) =>
  useSelector(({fs}) => (fs.folderViewFilterPath === path ? fs.folderViewFilter : null))
