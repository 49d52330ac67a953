/*
 * Holds the file settings and their loading flag; a load that brings no settings keeps the old
 * ones and lowers the flag.
 */
import {emptySettings} from '@/constants/fs/settings'
import {makeReducer} from '@/util/make-reducer'

const initialState = {settings: emptySettings}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'fs:loadSettings': ({settings}) => {
    settings.isLoading = true
  },
  'fs:settingsLoaded': (draft, {payload}) => {
    draft.settings = payload.settings ?? {...draft.settings, isLoading: false}
  },
})
