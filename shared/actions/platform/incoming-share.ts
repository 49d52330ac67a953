import {createAndroidShare} from '@/constants/actions/config'
import {createNavigateAppend, createNavUpToScreen} from '@/constants/actions/route-tree'
import {
  androidGetInitialShareFileUrl,
  androidGetInitialShareText,
  getNativeEmitter,
} from '@/engine/native-module'
import {showAlert} from '@/platform/alert'
import type {SharedItem} from '@/platform/types'
import {getModalStack} from '@/router-v2/navigation'
import {listenAction, spawn} from '@/util/listener'
import {untilScreens} from '../until-screens'

const name = 'incomingShareNew'

export const getStartupDetailsFromInitialShare = async () => {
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
    // Whatever lies above the screen is about the item before.
    const isOpen = getModalStack().some(modal => modal.name === name)
    return isOpen ? createNavUpToScreen({name}) : createNavigateAppend({path: [name]})
  })
}
