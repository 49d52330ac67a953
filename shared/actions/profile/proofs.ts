import {createUpdatePlatformGenericChecking} from '@/constants/actions/profile'
import {createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import {waitingKey} from '@/constants/profile'
import {getVisibleScreen} from '@/router-v2/navigation'
import {type ListenerApi, listenAction} from '@/util/listener'
import {type Attempt, makeFlow} from '../flow'
import {closesPage} from '../hold-prompt'
import {askingPages, checkProof, prove, submitCryptoAddress} from './prove'
import {reloadProfile} from './reload'

/** These begin with a page, and not with a call. */
const firstPages = new Map<string, 'profilePgp' | 'profileProveEnterUsername' | 'profileProveWebsiteChoice'>([
  ['btc', 'profileProveEnterUsername'],
  ['dnsOrGenericWebSite', 'profileProveWebsiteChoice'],
  ['pgp', 'profilePgp'],
  ['zcash', 'profileProveEnterUsername'],
])

const choosingPages = ['profileProofsList', 'profileProveWebsiteChoice'] as const
const pagesOfOneProof = [...askingPages, 'profileConfirmOrPending', 'profileGenericProofResult'] as const

const onView = <Page extends string>(pages: ReadonlyArray<Page>) =>
  pages.find(page => page === getVisibleScreen()?.name)

/**
 * One proof is made at a time. While its call runs, what the user does answers the service's questions; when
 * none runs, as after a failure, it starts the call that is due.
 */
export const initProofs = () => {
  // The service may be looking for the last proof on a slow site, where nothing calls it back.
  const flow = makeFlow(waitingKey, 0)
  const run = (api: ListenerApi, task: (attempt: Attempt) => Promise<void>) => {
    const onOver = () =>
      api.isLive() && [
        createUpdatePlatformGenericChecking({checking: false}),
        reloadProfile(api.getState().config.username),
      ]
    return flow.run(api, {from: askingPages, onOver}, task)
  }

  listenAction('profile:addProof', (_state, {payload: {platform, reason}}, api) => {
    flow.cancel()
    if (onView(pagesOfOneProof)) api.dispatch(createNavigateUp())
    const page = firstPages.get(platform)
    if (page) return createNavigateAppend({path: [page]})
    const chosenOn = onView(choosingPages)
    return run(api, attempt => {
      // Who has left before the service's first question doesn't want it any more.
      if (chosenOn) attempt.take(action => closesPage(action, chosenOn)).then(flow.cancel)
      return prove(attempt, {isFromLink: reason === 'appLink', progress: 'nothing'})
    })
  })
  listenAction('profile:cancelAddProof', flow.cancel)

  listenAction('profile:submitUsername', (_state, _action, api) => {
    if (flow.isRunning()) return
    return run(api, attempt => prove(attempt, {progress: 'named'}))
  })
  listenAction('profile:checkProof', ({profile: {proofText, sigID}}, _action, api) => {
    if (flow.isRunning() || !(sigID || proofText)) return
    return run(api, attempt => (sigID ? checkProof(attempt, sigID) : prove(attempt, {progress: 'posted'})))
  })
  listenAction(['profile:submitBTCAddress', 'profile:submitZcashAddress'], (_state, {type}, api) =>
    run(api, attempt =>
      submitCryptoAddress(attempt, type === 'profile:submitBTCAddress' ? 'bitcoin' : 'zcash')
    )
  )
}
