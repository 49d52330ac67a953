import type {FsState} from '@/constants/fs/state'
import type {Handlers} from '@/util/make-reducer'

export const view: Handlers<FsState> = {
  'fs:dismissRedbar': ({errors}, {payload}) => void errors.splice(payload.index, 1),
  'fs:redbar': ({errors}, {payload}) => {
    // One cause, such as a lost network, fails many calls at once.
    if (!errors.includes(payload.error)) errors.push(payload.error)
  },
  'fs:setFolderViewFilter': (draft, {payload}) => {
    draft.folderViewFilter = payload.filter
  },
  'fs:setLastPublicBannerClosedTlf': (draft, {payload}) => {
    draft.lastPublicBannerClosedTlf = payload.tlf
  },
}
