import {createNavigateUp} from '@/constants/actions/route-tree'
import {
  createAddedEmail,
  createClearAddedEmail,
  createEmailVerified,
  createLoadedSettings,
  createLoadSettings,
  createOnUpdateEmailError,
  createSentVerificationEmail,
} from '@/constants/actions/settings'
import {
  accountEmailChangeRpcPromise,
  emailsAddEmailRpcPromise,
  emailsDeleteEmailRpcPromise,
  emailsSendVerificationEmailRpcPromise,
  emailsSetPrimaryEmailRpcPromise,
  emailsSetVisibilityEmailRpcPromise,
  userLoadMySettingsRpcPromise,
} from '@/constants/protocol/zarnith1'
import {makeAddEmailError, toEmailRows, toPhoneRows, toVisibility} from '@/constants/settings/addresses'
import {
  addEmailWaitingKey,
  loadSettingsWaitingKey,
  settingsWaitingKey,
} from '@/constants/settings/waiting-keys'
import logger from '@/engine/logger'
import {getTab} from '@/router-v2/navigation'
import {latestOnly} from '@/util/latest-only'
import {listenAction} from '@/util/listener'
import {noteFailure} from '../note-failure'
import {listenToWish} from '../wishes'

/** The lists change when the service tells of it, not when a call returns. */
export const initEmails = () => {
  const latest = latestOnly()
  listenAction('settings:loadSettings', ({config}, _action, api) => {
    if (!config.loggedIn) return
    return latest(api, async () => {
      const {emails, phoneNumbers} = await userLoadMySettingsRpcPromise(undefined, loadSettingsWaitingKey)
      return createLoadedSettings({emails: toEmailRows(emails), phones: toPhoneRows(phoneNumbers, 'first')})
    })
  })

  listenAction('settings:addEmail', async ({settings}, {payload: {email, searchable}}, api) => {
    if (settings.email.error) throw new Error(settings.email.error)
    await emailsAddEmailRpcPromise({email, visibility: toVisibility(searchable)}, addEmailWaitingKey).catch(
      noteFailure(api, ({error}) => createAddedEmail({email, error: makeAddEmailError(error)}))
    )
    return createAddedEmail({email})
  })

  listenToWish('settings:editEmail', async (_state, {payload}, {getState}) => {
    const {email, makePrimary, makeSearchable, verify} = payload
    if (payload.delete) {
      await emailsDeleteEmailRpcPromise({email})
      return getState().settings.email.addedEmail === email && createClearAddedEmail()
    }
    if (makePrimary) return emailsSetPrimaryEmailRpcPromise({email})
    if (verify) {
      await emailsSendVerificationEmailRpcPromise({email})
      return createSentVerificationEmail({email})
    }
    if (makeSearchable === undefined) return logger.warn('Empty editEmail action')
    const visibility = toVisibility(makeSearchable)
    return emailsSetVisibilityEmailRpcPromise({email, visibility})
  })

  listenAction('settings:onSubmitNewEmail', async ({settings}, _action, api) => {
    await accountEmailChangeRpcPromise({newEmail: settings.email.newEmail}, settingsWaitingKey).catch(
      noteFailure(api, createOnUpdateEmailError)
    )
    return [createLoadSettings(), createNavigateUp()]
  })

  listenAction('engine-gen:zarnith1NotifyEmailAddressEmailAddressVerified', (_state, {payload: {params}}) =>
    createEmailVerified({email: params.emailAddress})
  )

  listenAction('route-tree:onNavChanged', ({settings}, {payload: {next, prev}}) => {
    if (!settings.email.addedEmail || !prev) return
    return (
      getTab(prev) === 'tabs.settingsTab' && getTab(next) !== 'tabs.settingsTab' && createClearAddedEmail()
    )
  })
}
