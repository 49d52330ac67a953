import {createSetAccounts} from '@/constants/actions/config'
import {loginGetConfiguredAccountsRpcPromise} from '@/constants/protocol/zarnith1'
import {type ListenerApi, listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {holdHandshake} from './hold-handshake'

const readAccounts = async ({dispatch}: ListenerApi) => {
  dispatch(createSetAccounts({configuredAccounts: (await loginGetConfiguredAccountsRpcPromise()) ?? []}))
}

/** The accounts that have been used on this device. */
export const initAccounts = () => {
  listenAction('config:daemonHandshake', async ({config}, {payload: {version}}, api) => {
    const read = () => readAccounts(api)
    if (config.loggedIn) await neverThrowPromiseFunc(read)
    else
      await holdHandshake(
        api,
        {failedReason: "Can't get accounts", name: 'config.getAccounts', version},
        read
      )
  })

  listenAction(
    ['config:loggedIn', 'config:loggedOut', 'config:userChanged', 'devices:revoked'],
    async (_state, action, api) => {
      const justRead = action.type === 'config:loggedIn' && action.payload.causedByStartup
      if (!justRead) await neverThrowPromiseFunc(() => readAccounts(api))
    }
  )
}
