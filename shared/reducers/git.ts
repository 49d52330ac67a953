/*
 * Keeps the repositories by ID, the marks of new ones and the last error, which starting a load, a
 * creation or a deletion clears.
 */
import type {GitState} from '@/constants/git'
import {makeReducer} from '@/util/make-reducer'

const initialState: GitState = {idToInfo: new Map(), isNew: new Set()}

const clearError = (draft: GitState) => {
  draft.error = undefined
}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'git:badgeAppForGit': (draft, {payload: {ids}}) => {
    // Opening the list empties the badge, and the marks have to outlast that.
    if (ids.size > 0) draft.isNew = ids
  },
  'git:clearBadges': draft => {
    // Needed because an empty badge does not clear the marks.
    draft.isNew = initialState.isNew
  },
  'git:createPersonalRepo': clearError,
  'git:createTeamRepo': clearError,
  'git:deletePersonalRepo': clearError,
  'git:deleteTeamRepo': clearError,
  'git:loaded': (draft, {payload}) => {
    // Replaces the whole map, so repositories missing from the load disappear.
    draft.idToInfo = payload.repos
  },
  'git:loadGit': clearError,
  'git:setError': (draft, {payload}) => {
    draft.error = payload.error
  },
})
