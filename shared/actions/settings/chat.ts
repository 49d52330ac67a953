import {
  createContactSettingsError,
  createContactSettingsRefreshed,
  createUnfurlSettingsError,
  createUnfurlSettingsRefreshed,
} from '@/constants/actions/settings'
import {localGetUnfurlSettingsRpcPromise, localSaveUnfurlSettingsRpcPromise} from '@/constants/protocol/chat1'
import {
  accountUserGetContactSettingsRpcPromise,
  accountUserSetContactSettingsRpcPromise,
} from '@/constants/protocol/zarnith1'
import {
  chatUnfurlWaitingKey,
  contactSettingsLoadWaitingKey,
  contactSettingsSaveWaitingKey,
} from '@/constants/settings/waiting-keys'
import {latestOnly} from '@/util/latest-only'
import {type ListenerApi, listenAction} from '@/util/listener'
import {noteFailure} from '../note-failure'

const contactsFailed = (api: ListenerApi, to: 'load' | 'save') =>
  noteFailure(api, () =>
    createContactSettingsError({error: `Unable to ${to} contact settings, please try again.`})
  )

const previewsFailed = (api: ListenerApi, to: 'load' | 'save') =>
  noteFailure(api, () =>
    createUnfurlSettingsError({error: `Unable to ${to} link preview settings, please try again.`})
  )

/** Who may get in touch, and which links get previews. Both are saved whole. */
export const initChatSettings = () => {
  const latest = latestOnly<'contacts' | 'previews'>()

  listenAction('settings:contactSettingsRefresh', ({config}, _action, api) => {
    const load = async (own: ListenerApi) => {
      const call = accountUserGetContactSettingsRpcPromise(undefined, contactSettingsLoadWaitingKey)
      return createContactSettingsRefreshed({settings: await call.catch(contactsFailed(own, 'load'))})
    }
    if (config.loggedIn) return latest(api, load, 'contacts')
  })
  listenAction('settings:contactSettingsSaved', ({config}, {payload}, api) => {
    const settings = {
      allowFolloweeDegrees: payload.indirectFollowees ? 2 : 1,
      allowGoodTeams: payload.teamsEnabled,
      enabled: payload.enabled,
      teams: [...payload.teamsList].map(([teamID, enabled]) => ({enabled, teamID})),
    }
    const save = async () => {
      const call = accountUserSetContactSettingsRpcPromise({settings}, contactSettingsSaveWaitingKey)
      await call.catch(contactsFailed(api, 'save'))
      return latest(api, async () => createContactSettingsRefreshed({settings}), 'contacts')
    }
    if (config.loggedIn) return save()
  })

  listenAction('settings:unfurlSettingsRefresh', ({config}, _action, api) => {
    const load = async (own: ListenerApi) => {
      const call = localGetUnfurlSettingsRpcPromise(undefined, chatUnfurlWaitingKey)
      const {mode, whitelist} = await call.catch(previewsFailed(own, 'load'))
      return createUnfurlSettingsRefreshed({mode, whitelist: whitelist ?? []})
    }
    if (config.loggedIn) return latest(api, load, 'previews')
  })
  listenAction('settings:unfurlSettingsSaved', ({config}, {payload: {mode, whitelist}}, api) => {
    const save = async () => {
      const call = localSaveUnfurlSettingsRpcPromise({mode, whitelist: [...whitelist]}, chatUnfurlWaitingKey)
      await call.catch(previewsFailed(api, 'save'))
      return latest(api, async () => createUnfurlSettingsRefreshed({mode, whitelist}), 'previews')
    }
    if (config.loggedIn) return save()
  })
}
