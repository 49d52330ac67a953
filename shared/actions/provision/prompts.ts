/*
 * Translates between the service's questions while a device is provisioned and the pages that put
 * them to the user. A question is first looked up among the answers given ahead; if there is none
 * that fits, `ask` holds the response open, stores what the page needs and shows it. The user's
 * next fitting action is then turned into the value that the service expects. The handlers share
 * the map of answers and the waiting state that begins once the other device has read the phrase,
 * so one set of them belongs to one call.
 */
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
const secret = (passphrase: string) => ({passphrase, storeSecret: false})
const cancelOnCallback = (_params: unknown, response: Pick<RpcResponse, 'error'>) => response.error()

export type Question = 'device' | 'name' | 'paperkey' | 'password'

/** What the user has answered. The attempt holds it, and nobody else. */
export type Answers = Map<Question, string>

/**
 * Puts the service's questions to the user, one page at a time. What was given `ahead`, to a call that was cut off
 * or beforehand, is given once without asking.
 */
export const provisioningMaps = (attempt: Attempt, ahead: Answers = new Map()) => {
  // Removes the answer as it reads it. With 'new phone' given ahead, the first question for a name
  // gets it; if the service refuses it and asks again, nothing is left and the page opens with the
  // error. Without the removal the refused name would be sent over and over.
  const takeAhead = (question: Question) => {
    const answer = ahead.get(question)
    ahead.delete(question)
    return answer
  }
  // Does nothing until the phrase has been read; from then on it ends the waiting state. It is not
  // put back after use, so it has to bear more than one call.
  let endExchange = () => {}

  const ask = <Answer>(
    response: RpcResponse<Answer>,
    question: Action,
    page: keyof ProvisionScreens,
    answer: Prompt<NoInfer<Answer>>['answer']
  ) => {
    // The service may still ask something after the exchange, such as the new device's name. The
    // page must not go on waiting then, or the user couldn't answer.
    endExchange()
    holdPrompt(attempt, response, {answer, name: 'provision'})
    attempt.dispatch(question)
    attempt.show(page)
  }

  const customResponseIncomingCallMap: CustomResponseIncomingCallMap = {
    'zarnith.1.gpgUi.selectKey': cancelOnCallback,
    'zarnith.1.loginUi.getEmailOrUsername': cancelOnCallback,
    'zarnith.1.provisionUi.chooseDevice': (params, response) => {
      // Devices that can't be read are left out, so one of an unknown kind doesn't spoil the list.
      const devices = readEach(params.devices, rpcDeviceToDevice, 'a device')
      const chosen = takeAhead('device')
      // A device chosen for an earlier call may be gone from this list. Then, as when none was
      // chosen, the list is shown.
      if (devices.some(({id}) => id === chosen)) return response.result(chosen)
      // An ID that isn't in the list gives undefined, which leaves the question open for another
      // choice.
      ask(response, createShowDeviceListPage({devices}), 'selectOtherDevice', {
        'provision:submitDeviceSelect': ({payload}) => devices.find(({id}) => id === payload.id)?.id,
      })
    },
    'zarnith.1.provisionUi.chooseDeviceType': (_params, response) => {
      // The kind of the other device comes from the store, where the code page has it. A paper key
      // ('backup') is no device that could type or show a code, so it fails the call.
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
    'zarnith.1.provisionUi.PromptNewDeviceName': ({errorMessage}, response) => {
      const name = takeAhead('name')
      if (name) return response.result(name)
      // An empty name gives undefined and is not sent.
      ask(response, createShowNewDeviceNamePage(again(errorMessage)), 'setPublicName', {
        'provision:submitDeviceName': ({payload}) => payload.name || undefined,
      })
    },
    'zarnith.1.provisionUi.switchToGPGSignOK': ({importError}, response) =>
      ask(response, createSwitchToGPGSignOnly({importError}), 'gpgSign', {
        'provision:submitGPGSignOK': ({payload}) => payload.accepted,
      }),
    'zarnith.1.secretUi.getPassphrase': ({pinentry: {retryLabel, type}}, response) => {
      // One question serves both secrets, and its type decides the page and which answer given
      // ahead fits. Other types throw, since no page here could ask for them.
      const isPaperKey = type === PassphraseType.paperKey
      if (!isPaperKey && type !== PassphraseType.passPhrase)
        throw new Error('Got confused about password entry. Please send a log to us!')
      const typed = takeAhead(isPaperKey ? 'paperkey' : 'password')
      if (typed) return response.result(secret(typed))
      const error = again(retryText(retryLabel))
      if (isPaperKey)
        ask(response, createShowPaperkeyPage(error), 'paperkey', {
          'provision:submitPaperkey': ({payload}) => secret(payload.paperkey.stringValue()),
        })
      else
        ask(response, createShowPasswordPage(error), 'password', {
          'provision:submitPassword': ({payload}) => secret(payload.password.stringValue()),
        })
    },
  }
  const incomingCallMap: IncomingCallMap = {
    ...ignoredNotices,
    // The other device has read our phrase. Its question stays open, but there is nothing left for the user to do.
    'zarnith.1.provisionUi.DisplaySecretExchanged': () => {
      // Ends an earlier waiting state before raising a new one, so that a repeated notice doesn't
      // leave one behind that nothing can end.
      endExchange()
      endExchange = raiseWaiting(attempt, waitingKey)
    },
  }
  return {customResponseIncomingCallMap, incomingCallMap, waitingKey}
}
