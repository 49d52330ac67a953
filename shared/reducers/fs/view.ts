/*
 * Keeps the list of errors to show, the folder filter with its path, and the last closed public
 * banner.
 */
import type {FsState} from '@/constants/fs/state'
import type {Handlers} from '@/util/make-reducer'

export const view: Handlers<FsState> = {
  'fs:dismissRedbar': ({errors}, {payload}) => void errors.splice(payload.index, 1),
  'fs:redbar': ({errors}, {payload}) => {
    // One cause, such as a lost network, fails many calls at once.
    const known = errors.find(
      ({error, path}) => error === payload.error && (!path || !payload.path || path === payload.path)
    )
    // Updates the known entry in place, so a repeat keeps its position, which matters as
    // fs:dismissRedbar removes by index.
    if (known) Object.assign(known, payload)
    else errors.push(payload)
  },
  'fs:setFolderViewFilter': (draft, {payload}) => {
    draft.folderViewFilter = payload.filter
    draft.folderViewFilterPath = payload.path
  },
  'fs:setLastPublicBannerClosedTlf': (draft, {payload}) => {
    draft.lastPublicBannerClosedTlf = payload.tlf
  },
}
