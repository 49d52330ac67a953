/*
 * Keeps the service's copy of the phone's contacts in step with the import setting. A permission
 * request can lead to switching the import on; once the setting is loaded, or the service asks for
 * a sync, a queued step uploads the book or replaces it with an empty list. Results come back as
 * actions, which carry the count, the country code, an error or the users found among the
 * contacts.
 */
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {
  createEditContactImportEnabled,
  createLoadedContactPermissions,
  createLoadedUserCountryCode,
  createSetContactImportedCount,
  createShowContactsJoinedModal,
} from '@/constants/actions/settings'
import {contactsSaveContactListRpcPromise} from '@/constants/protocol/zarnith1'
import {nativeContactsToContacts} from '@/constants/settings/contacts'
import {importContactsWaitingKey} from '@/constants/settings/waiting-keys'
import {convertToError} from '@/engine/errors'
import logger from '@/engine/logger'
import {getDefaultCountryCode} from '@/engine/native-module'
import {readContacts, readContactsPermission, requestContactsPermission} from '@/platform/contacts'
import {dispatchAll, type ListenerApi, listenAction} from '@/util/listener'
import {raiseWaiting} from '../raise-waiting'

const loadContactPermissions = async () => {
  const status = await readContactsPermission()
  logger.info(`OS status: ${status}`)
  return createLoadedContactPermissions({status})
}

/** Without one, only the numbers that name their own country can be read. */
const readCountryCode = () =>
  getDefaultCountryCode().catch((error: unknown) => {
    logger.warn('Error loading default country code:', error)
    return ''
  })

const upload = async ({getState, isLive}: ListenerApi) => {
  if ((await readContactsPermission()) !== 'granted')
    return logger.info('contact import enabled but no contact permissions')
  // A failed country code has become an empty string by here and costs only the numbers that need
  // it. A failed read of the book rejects, and manageContactsCache turns that into an import
  // error.
  const [book, code] = await Promise.all([readContacts(), readCountryCode()])
  const {importEnabled, waitingToShowJoinedModal} = getState().settings.contacts
  // A long book takes a while, in which the user may have said no, or signed out.
  if (!isLive() || !importEnabled) return
  const contacts = nativeContactsToContacts(book, code)
  logger.info(`Importing ${contacts.length} contacts.`)
  const {resolved} = await contactsSaveContactListRpcPromise({contacts})
  return [
    createSetContactImportedCount({count: contacts.length}),
    createLoadedUserCountryCode({code}),
    waitingToShowJoinedModal && createShowContactsJoinedModal({resolved: resolved ?? []}),
  ]
}

/** Makes the service hold the phone's contacts, or none, as the setting says now. */
const manageContactsCache = async (api: ListenerApi, isNew: boolean) => {
  // The setting is read when the step's turn comes, not when it was queued. If the import goes on
  // and then off while an earlier step runs, both waiting steps send the empty list. Undefined
  // means that the setting is not known yet, so nothing is sent.
  const {importEnabled} = api.getState().settings.contacts
  if (!api.isLive() || importEnabled === undefined) return
  try {
    // The await keeps a rejection inside this try. Without it the error would pass the catch and
    // reject the queue, and the steps chained after it would be skipped.
    if (importEnabled) return await upload(api)
    await contactsSaveContactListRpcPromise({contacts: []})
    return createSetContactImportedCount()
  } catch (error) {
    logger.error('Error saving contacts list:', error)
    // The service is told at every start that there are none, which concerns nobody who has never imported any.
    return (importEnabled || isNew) && createSetContactImportedCount({error: convertToError(error).message})
  }
}

export const initContacts = () => {
  listenAction('settings:loadedContactImportEnabled', loadContactPermissions)
  listenAction(
    'config:mobileAppState',
    (_state, {payload}) => payload.nextAppState === 'active' && loadContactPermissions()
  )
  listenAction('settings:requestContactPermissions', async (_state, {payload}, api) => {
    // The wait is lowered in the finally block, so it also ends when both the prompt and the
    // fallback read of the permission fail.
    const lower = raiseWaiting(api, importContactsWaitingKey)
    try {
      const status = await requestContactsPermission().catch((error: unknown) => {
        logger.error('Error asking for the contacts:', error)
        return readContactsPermission()
      })
      const {fromSettings, thenToggleImportOn} = payload
      return [
        createLoadedContactPermissions({status}),
        status === 'granted' &&
          thenToggleImportOn &&
          createEditContactImportEnabled({enable: true, fromSettings}),
      ]
    } finally {
      lower()
    }
  })

  // One at a time, so that no upload can overtake the removal that follows it.
  let queue = Promise.resolve()
  listenAction('common:resetStore', () => {
    // A fresh queue lets the next user's steps start without waiting for an upload that may hang.
    // Steps left on the old one still run, but find that their listener is no longer live.
    queue = Promise.resolve()
  })
  listenAction(
    ['settings:loadedContactImportEnabled', 'engine-gen:chat1ChatUiTriggerContactSync'],
    (_state, action, api) => {
      const isNew = action.type === 'settings:loadedContactImportEnabled' && !!action.payload.isNew
      // Dispatching is part of the step, so the next one starts with this one's results already in
      // the store.
      queue = queue.then(async () => dispatchAll(api.dispatch, await manageContactsCache(api, isNew)))
      return queue
    }
  )
  listenAction(
    'settings:showContactsJoinedModal',
    (_state, {payload}) =>
      payload.resolved.length > 0 && createNavigateAppend({path: ['settingsContactsJoined']})
  )
}
