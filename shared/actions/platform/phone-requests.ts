import {createChangedFocus, createFilePickerError} from '@/constants/actions/config'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {localConfigureFileAttachmentDownloadLocalRpcPromise} from '@/constants/protocol/chat1'
import {LogLevel} from '@/constants/protocol/zarnith1'
import {convertToError} from '@/engine/errors'
import logger from '@/engine/logger'
import {
  androidAppColorSchemeChanged,
  androidOpenSettings,
  fsCacheDir,
  fsDownloadDir,
} from '@/engine/native-module'
import {showAlert} from '@/platform/alert'
import {copyText} from '@/platform/clipboard'
import {listenAction} from '@/util/listener'
import {launchImageLibraryAsync} from '@/util/media-pickers'
import openURL from '@/util/open-url'
import {showShareActionSheet} from '@/util/share-and-save'
import {listenToWish} from '../wishes'

const storePage = 'https://play.google.com/store/apps/details?id=app.zarnith.client'

/** What screens and the service want of the phone, and the other way round. */
export const initPhoneRequests = () => {
  listenAction('config:mobileAppState', (_state, {payload}) =>
    createChangedFocus({appFocused: payload.nextAppState === 'active'})
  )
  listenAction('config:openAppSettings', () => androidOpenSettings())
  listenAction('config:openAppStore', () => openURL(storePage))
  listenToWish('config:copyToClipboard', async (_state, {payload}) => {
    await copyText(payload.text)
  })
  listenToWish('config:showShareActionSheet', async (_state, {payload}) => {
    // What shows a file knows it by its address.
    const filePath = payload.filePath?.replace(/^file:\/\//, '')
    const {completed} = await showShareActionSheet({...payload, filePath})
    // A browser calls it a failure, too, when the sheet for a text is closed.
    if (filePath && !completed) throw new Error('No app has taken the file.')
  })
  listenAction('config:filePickerError', (_state, {payload}) =>
    showAlert('Error', payload.error.message, [{text: 'OK'}])
  )
  listenAction('profile:editAvatar', async () => {
    try {
      const [image] = (await launchImageLibraryAsync('photo')).assets
      return image && createNavigateAppend({path: [{props: {image}, selected: 'profileEditAvatar'}]})
    } catch (error) {
      return createFilePickerError({error: convertToError(error)})
    }
  })
  listenAction('config:setDarkModePreference', ({config}) =>
    androidAppColorSchemeChanged(config.darkModePreference)
  )
  listenAction('config:daemonHandshake', () =>
    localConfigureFileAttachmentDownloadLocalRpcPromise({
      cacheDirOverride: fsCacheDir,
      downloadDirOverride: fsDownloadDir,
    })
  )
  listenAction('engine-gen:zarnith1LogUiLog', (_state, {payload: {params}}) => {
    const write = params.level >= LogLevel.error ? logger.error : logger.info
    write('zarnith.1.logUi.log:', params.text.data)
  })
}
