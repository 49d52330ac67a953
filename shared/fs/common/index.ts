// What the screens of Files share.

export {Errs} from './errs'
export {Filename} from './filename'
export {useDownloadState, useFsDownloadInfo, useFsWatchDownloadForMobile} from './hooks/downloads'
export {useFolderFilter} from './hooks/filter'
export {useFileContextOf, useFsFileContext, useFsSoftError, usePathItem, useTlfOf} from './hooks/paths'
export {
  type FsLoad,
  type FsPathLoad,
  useConnection,
  useFsChildren,
  useFsDownloadStatus,
  useFsOnlineStatus,
  useFsPathMetadata,
  useFsTlf,
  useFsTlfs,
} from './hooks/subscriptions'
export {ItemIcon} from './item-icon'
export {LastModifiedLine} from './last-modified-line'
export {PathItemAction} from './path-item-action'
export {hasShare} from './path-item-action/layout'
export {PathItemInfo, softErrorTexts} from './path-item-info'
export {PathStatusIcon} from './path-status-icon'
export {Question} from './question'
export {TlfInfoLine} from './tlf-info-line'
export {UploadButton} from './upload-button'
