import {createLoadContactImportEnabled, createLoadedContactImportEnabled} from '@/constants/actions/settings'
import {configGuiGetValueRpcPromise, configGuiSetValueRpcPromise} from '@/constants/protocol/zarnith1'
import {importContactsConfigKey} from '@/constants/settings/contacts'
import {importContactsWaitingKey} from '@/constants/settings/waiting-keys'
import {convertToError} from '@/engine/errors'
import logger from '@/engine/logger'
import {latestOnly} from '@/util/latest-only'
import {listenAction} from '@/util/listener'
import {listenToWish} from '../wishes'

const readFlag = async (username: string) => {
  try {
    const path = importContactsConfigKey(username)
    const {b, isNull} = await configGuiGetValueRpcPromise({path}, importContactsWaitingKey)
    return !!b && !isNull
  } catch (error) {
    if (convertToError(error).message.includes('no such key')) return false
    throw error
  }
}

/** Whether the user wants the address book uploaded. The phone's listeners act on it. */
export const initContactImport = () => {
  const latest = latestOnly()
  listenAction(
    'config:loadOnStart',
    (_state, {payload}) =>
      payload.phase === 'startupOrReloginButNotInARush' && createLoadContactImportEnabled()
  )
  listenAction('settings:loadContactImportEnabled', ({config: {loggedIn, username}}, _action, api) => {
    if (!loggedIn) return
    if (!username) return logger.warn('no username')
    return latest(api, async () => createLoadedContactImportEnabled({enabled: await readFlag(username)}))
  })
  listenToWish('settings:editContactImportEnabled', ({config: {username}}, {payload: {enable}}, api) => {
    if (!username) return logger.warn('no username')
    const params = {path: importContactsConfigKey(username), value: {b: enable, isNull: false}}
    return latest(api, async () => {
      await configGuiSetValueRpcPromise(params, importContactsWaitingKey)
      return createLoadedContactImportEnabled({enabled: enable, isNew: true})
    })
  })
}
