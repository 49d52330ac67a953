/*
 * Reads the configured accounts from the service and puts them in the store, at the handshake and
 * after logins, logouts, user changes and revoked devices. Both listeners share one `latest`, so
 * their reads go through the same gate.
 */
import {createSetAccounts} from '@/constants/actions/config'
import {loginGetConfiguredAccountsRpcPromise} from '@/constants/protocol/zarnith1'
import {latestOnly} from '@/util/latest-only'
import {type ListenerApi, listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {holdHandshake} from './hold-handshake'

const readAccounts = async () =>
  createSetAccounts({configuredAccounts: (await loginGetConfiguredAccountsRpcPromise()) ?? []})

/** The accounts that have been used on this device. */
export const initAccounts = () => {
  const latest = latestOnly()
  const readAgain = (api: ListenerApi) => neverThrowPromiseFunc(() => latest(api, readAccounts))

  listenAction('config:daemonHandshake', async ({config}, {payload: {version}}, api) => {
    // With a user logged in, the handshake doesn't wait for this read. Without one it does, and a
    // failure counts as a failed handshake.
    if (config.loggedIn) await readAgain(api)
    else
      await holdHandshake(
        api,
        {failedReason: "Can't get accounts", name: 'config.getAccounts', version},
        async () => {
          api.dispatch(await readAccounts())
        }
      )
  })

  listenAction(
    ['config:loggedIn', 'config:loggedOut', 'config:userChanged', 'devices:revoked'],
    async (_state, action, api) => {
      // A login at startup follows a handshake that has just read the accounts.
      const justRead = action.type === 'config:loggedIn' && action.payload.causedByStartup
      if (!justRead) await readAgain(api)
    }
  )
}
