import {createUpdatePgpPublicKey, createUpdatePromptShouldStoreKeyOnServer} from '@/constants/actions/profile'
import {pgpPgpKeyGenDefaultRpcListener} from '@/constants/protocol/zarnith1'
import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
import {toRPCError} from '@/engine/errors'
import type {CustomResponseIncomingCallMap} from '@/engine/types'
import {type ListenerApi, listenAction} from '@/util/listener'
import {holdPrompt} from '../hold-prompt'

const prompts = (api: ListenerApi, isCancelled: () => boolean): CustomResponseIncomingCallMap => ({
  'zarnith.1.pgpUi.keyGenerated': ({key}, response) => {
    if (isCancelled()) return response.error()
    response.result()
    return createUpdatePgpPublicKey({publicKey: key.key})
  },
  'zarnith.1.pgpUi.shouldPushPrivate': ({prompt}, response) => {
    holdPrompt(api, response, {
      answer: {'profile:finishedWithKeyGen': ({payload}) => payload.shouldStoreKeyOnServer},
      name: 'pgp',
    })
    return createUpdatePromptShouldStoreKeyOnServer({promptShouldStoreKeyOnServer: prompt})
  },
})

export const initPgp = () => {
  listenAction('profile:generatePgp', async ({profile}, _action, api) => {
    const ids = [profile.pgpEmail1, profile.pgpEmail2, profile.pgpEmail3]
      .filter(Boolean)
      .map(email => ({comment: '', email, username: profile.pgpFullName}))
    let isCancelled = false
    const watcher = api.fork(async ({take}) => {
      await take(({type}) => type === 'profile:cancelPgpGen')
      isCancelled = true
    })
    try {
      await pgpPgpKeyGenDefaultRpcListener(
        {
          customResponseIncomingCallMap: prompts(api, () => isCancelled),
          incomingCallMap: {'zarnith.1.pgpUi.finished': () => {}},
          params: {createUids: {ids, useDefault: false}},
        },
        api
      )
    } catch (error) {
      if (toRPCError(error).code !== StatusCode.scinputcanceled) throw error
    } finally {
      watcher.cancel()
    }
  })
}
