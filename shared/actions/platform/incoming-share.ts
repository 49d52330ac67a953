/*
 * Takes in what other apps share, by two ways. What started the app is fetched on request and
 * handed back to the caller; what arrives later comes as a native event and is put into the store
 * as an action. A listener on that action then opens the share screen.
 */
import {createAndroidShare} from '@/constants/actions/config'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {
  androidGetInitialShareFileUrl,
  androidGetInitialShareText,
  getNativeEmitter,
} from '@/engine/native-module'
import {showAlert} from '@/platform/alert'
import type {SharedItem} from '@/platform/types'
import {listenAction, spawn} from '@/util/listener'
import {leadAway} from '../lead-away'
import {untilScreens} from '../until-screens'

export const getStartupDetailsFromInitialShare = async () => {
  // An empty string counts as nothing shared, just as null does.
  const startupSharePath = (await androidGetInitialShareFileUrl()) || undefined
  const startupShareText = (await androidGetInitialShareText()) || undefined
  return startupSharePath || startupShareText ? {startupSharePath, startupShareText} : undefined
}

/** What other apps share while this one runs. */
export const initIncomingShare = () => {
  spawn(({dispatch}) => {
    getNativeEmitter().addListener('onShareData', ({localPath: url, text}: SharedItem) => {
      // The screen would offer what was shared the time before.
      if (!url && !text) return showAlert('Error', 'The shared item could not be read.', [{text: 'OK'}])
      dispatch(createAndroidShare({text, url}))
    })
  }, 'listenForShares')

  listenAction('config:androidShare', async (_state, _action, api) => {
    await untilScreens(api)
    // Open modals are cleared first, so that the share screen does not end up on top of them.
    return leadAway(api, () => [createClearModals(), createNavigateAppend({path: ['incomingShareNew']})])
  })
}
