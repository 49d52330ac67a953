import {
  createShowCodePage,
  createShowDeviceListPage,
  createShowGPGPage,
  createShowNewDeviceNamePage,
  createShowPaperkeyPage,
  createShowPasswordPage,
  createSwitchToGPGSignOnly,
} from '@/constants/actions/provision'
import {retryText} from '@/constants/login'
import {DeviceType, GPGMethod, PassphraseType} from '@/constants/protocol/zarnith1'
import {normalizePhrase, rpcDeviceToDevice, waitingKey} from '@/constants/provision'
import type {ProvisionScreens} from '@/constants/routes/provision'
import type {CustomResponseIncomingCallMap, IncomingCallMap, RpcResponse} from '@/engine/types'
import type {Action} from '@/util/action'
import {HiddenString} from '@/util/hidden-string'
import {readEach} from '@/util/read-each'
import type {Attempt} from '../flow'
import {holdPrompt, type Prompt} from '../hold-prompt'
import {ignoredNotices} from '../login/login-params'
import {raiseWaiting} from '../raise-waiting'

const again = (reason?: string) => ({error: reason ? new HiddenString(reason) : undefined})
const secret = (text: HiddenString) => ({passphrase: text.stringValue(), storeSecret: false})
const cancelOnCallback = (_params: unknown, response: Pick<RpcResponse, 'error'>) => response.error()

/** Puts the service's questions to the user, one page at a time. A `password` has been typed beforehand. */
export const provisioningMaps = (attempt: Attempt, password?: HiddenString) => {
  let typedAhead = password
  let endExchange = () => {}

  const ask = <Answer>(
    response: RpcResponse<Answer>,
    question: Action,
    page: keyof ProvisionScreens,
    answer: Prompt<NoInfer<Answer>>['answer']
  ) => {
    endExchange()
    holdPrompt(attempt, response, {answer, name: 'provision'})
    attempt.dispatch(question)
    attempt.show(page)
  }

  const customResponseIncomingCallMap: CustomResponseIncomingCallMap = {
    'zarnith.1.gpgUi.selectKey': cancelOnCallback,
    'zarnith.1.loginUi.getEmailOrUsername': cancelOnCallback,
    'zarnith.1.provisionUi.chooseDevice': (params, response) => {
      const devices = readEach(params.devices, rpcDeviceToDevice, 'a device')
      ask(response, createShowDeviceListPage({devices}), 'selectOtherDevice', {
        'provision:submitDeviceSelect': ({payload}) => devices.find(({id}) => id === payload.id)?.id,
      })
    },
    'zarnith.1.provisionUi.chooseDeviceType': (_params, response) => {
      const {type} = attempt.getState().provision.codePageOtherDevice
      if (type === 'backup') throw new Error(`Tried to add a device but of unknown type ${type}`)
      response.result(DeviceType[type])
    },
    'zarnith.1.provisionUi.chooseGPGMethod': (_params, response) =>
      ask(response, createShowGPGPage(), 'gpgSign', {
        'provision:submitGPGMethod': ({payload}) =>
          payload.exportKey ? GPGMethod.gpgImport : GPGMethod.gpgSign,
      }),
    'zarnith.1.provisionUi.DisplayAndPromptSecret': ({phrase, previousErr}, response) =>
      ask(response, createShowCodePage({...again(previousErr), code: new HiddenString(phrase)}), 'codePage', {
        'provision:submitTextCode': ({payload}) => ({
          // The service says what is wrong with it, and asks again.
          phrase: normalizePhrase(payload.phrase.stringValue()) || 'invalid',
          secret: null,
        }),
      }),
    'zarnith.1.provisionUi.PromptNewDeviceName': ({errorMessage}, response) =>
      ask(response, createShowNewDeviceNamePage(again(errorMessage)), 'setPublicName', {
        'provision:submitDeviceName': ({payload}) => payload.name || undefined,
      }),
    'zarnith.1.provisionUi.switchToGPGSignOK': ({importError}, response) =>
      ask(response, createSwitchToGPGSignOnly({importError}), 'gpgSign', {
        'provision:submitGPGSignOK': ({payload}) => payload.accepted,
      }),
    'zarnith.1.secretUi.getPassphrase': ({pinentry: {retryLabel, type}}, response) => {
      const error = again(retryText(retryLabel))
      if (type === PassphraseType.paperKey)
        return ask(response, createShowPaperkeyPage(error), 'paperkey', {
          'provision:submitPaperkey': ({payload}) => secret(payload.paperkey),
        })
      if (type !== PassphraseType.passPhrase)
        throw new Error('Got confused about password entry. Please send a log to us!')
      const typed = typedAhead
      typedAhead = undefined
      if (typed) return response.result(secret(typed))
      ask(response, createShowPasswordPage(error), 'password', {
        'provision:submitPassword': ({payload}) => secret(payload.password),
      })
    },
  }
  const incomingCallMap: IncomingCallMap = {
    ...ignoredNotices,
    // The other device has read our phrase. Its question stays open, but there is nothing left for the user to do.
    'zarnith.1.provisionUi.DisplaySecretExchanged': () => {
      endExchange()
      endExchange = raiseWaiting(attempt, waitingKey)
    },
  }
  return {customResponseIncomingCallMap, incomingCallMap, waitingKey}
}
