/*
 * Shows the service's question for a password or paper key, and sends back what the user answers.
 * The client registers for such questions at each connection. A question is held open with its
 * response while the store shows the prompt, and submitting, cancelling or losing the connection
 * ends both.
 */
import {createClose, createNewPinentry} from '@/constants/actions/pinentry'
import {retryText} from '@/constants/login'
import {delegateUiCtlRegisterSecretUIRpcPromise} from '@/constants/protocol/zarnith1'
import {getEngine} from '@/engine/accessors'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {holdPrompt} from '../hold-prompt'

/** The service asks for a password or paper key, and waits until the user has answered. */
export const initPinentry = () => {
  // What is typed after a lost connection would reach nobody.
  listenAction(['engine-gen:disconnected', 'pinentry:onCancel', 'pinentry:onSubmit'], () => createClose())

  // The answer comes from the user later on, so the engine has to leave the response to the
  // listener below.
  getEngine()?.registerCustomResponse('zarnith.1.secretUi.getPassphrase')
  listenAction('engine-gen:zarnith1SecretUiGetPassphrase', (_state, {payload: {params, response}}, api) => {
    logger.info('Asked for password')
    // Without a response there is no way to answer, so no prompt is opened.
    if (!response) return
    holdPrompt(api, response, {
      answer: {'pinentry:onSubmit': ({payload}) => ({passphrase: payload.password, storeSecret: false})},
      name: 'pinentry',
      refusedBy: ['engine-gen:disconnected', 'pinentry:onCancel'],
    })
    // These two fields are taken out because the store gets them in another form.
    const {features, retryLabel, ...prompt} = params.pinentry
    return createNewPinentry({
      ...prompt,
      retryLabel: retryText(retryLabel),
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
