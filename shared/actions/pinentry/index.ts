import {createClose, createNewPinentry} from '@/constants/actions/pinentry'
import {invalidPasswordErrorString} from '@/constants/login'
import {delegateUiCtlRegisterSecretUIRpcPromise} from '@/constants/protocol/zarnith1'
import {getEngine} from '@/engine/accessors'
import logger from '@/engine/logger'
import type {RpcResponse} from '@/engine/types'
import {listenAction} from '@/util/listener'

/** The service asks for a password or paper key, and waits until the user has answered. */
export const initPinentry = () => {
  let pending: RpcResponse<{passphrase: string; storeSecret: boolean}> | undefined

  listenAction('pinentry:onSubmit', (_state, {payload: {password}}) => {
    pending?.result({passphrase: password, storeSecret: false})
    pending = undefined
    return createClose()
  })
  listenAction('pinentry:onCancel', () => {
    pending?.error()
    pending = undefined
    return createClose()
  })

  getEngine()?.registerCustomResponse('zarnith.1.secretUi.getPassphrase')
  listenAction('engine-gen:zarnith1SecretUiGetPassphrase', (_state, {payload: {params, response}}) => {
    logger.info('Asked for password')
    // Nobody sees the older question any more.
    pending?.error()
    pending = response
    const {features, retryLabel, ...prompt} = params.pinentry
    return createNewPinentry({
      ...prompt,
      retryLabel: retryLabel === invalidPasswordErrorString ? 'Incorrect password.' : retryLabel,
      showTyping: features?.showTyping,
    })
  })

  listenAction('engine-gen:connected', async () => {
    try {
      await delegateUiCtlRegisterSecretUIRpcPromise()
      logger.info('Registered secret ui')
    } catch (error) {
      logger.warn('error in registering secret ui: ', error)
    }
  })
}
