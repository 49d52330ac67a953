import {createHandleZarnithLink} from '@/constants/actions/deeplinks'
import {createLoadSettings} from '@/constants/actions/settings'
import {createValidateSEP7Link} from '@/constants/actions/wallets'
import {isPhoneAppLink, linkIsZarnithLink, linkPrefix} from '@/constants/deeplinks'
import type {Action} from '@/util/action'
import {carryOut} from '@/util/carry-out'
import {globalFailure} from '@/util/global-failure'
import {type ListenerApi, listenAction} from '@/util/listener'
import {leadAway} from '../lead-away'
import {untilScreens} from '../until-screens'
import {followWebLink} from './web-link'
import {followZarnithLink} from './zarnith-link'

const handle = (link: string) =>
  createHandleZarnithLink({link: linkIsZarnithLink(link) ? link.slice(linkPrefix.length) : link})

/** What opens above all dialogs, and closes none of them. */
const opensAbove = new Set<string>(['deeplinks:setZarnithLinkError', 'teams:openInviteLink'])

const lead = (api: ListenerApi, actions: ReadonlyArray<Action>) => {
  const [first] = actions
  return first && !opensAbove.has(first.type) ? leadAway(api, () => actions) : actions
}

/** A link may hold the key of an invitation, so none is ever logged. */
export const initDeeplinks = () => {
  listenAction('deeplinks:link', async (_state, {payload: {link}}, api) => {
    if (link.startsWith('web+stellar:')) return createValidateSEP7Link({fromQR: false, link})
    await untilScreens(api)
    if (linkIsZarnithLink(link)) return handle(link)
    const follow = () => lead(api, followWebLink(api.getState(), link) || [])
    // Its reader may have given their number already.
    const needsSettings = isPhoneAppLink(link) && !api.getState().settings.phoneNumbers.phones
    return needsSettings ? carryOut(api.dispatch, createLoadSettings).then(follow, globalFailure) : follow()
  })
  listenAction('engine-gen:zarnith1NotifyServiceHandleZarnithLink', async (_state, {payload}, api) => {
    const {deferred, link} = payload.params
    // Of the links that have waited for the app to be installed, only an invitation still matters.
    if (deferred && !link.startsWith(`${linkPrefix}team-invite-link/`)) return
    await untilScreens(api)
    return handle(link)
  })
  listenAction('deeplinks:handleZarnithLink', (_state, {payload}, api) =>
    lead(api, followZarnithLink(payload.link))
  )
}
