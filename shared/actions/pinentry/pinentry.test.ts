/*
 * Plays the service that asks for a password, and follows one prompt after another through being
 * replaced, answered, cancelled and cut off. Both sides are checked: what the service receives,
 * and what the store still shows.
 */
import {openClient, wait} from '@/app/testing'
import {createOnCancel, createOnSubmit} from '@/constants/actions/pinentry'
import {invalidPasswordErrorString} from '@/constants/login'
import {initialState as noQuestion} from '@/constants/pinentry'
import {PassphraseType} from '@/constants/protocol/zarnith1'

test('the service asks for a password outside any call, and gets the answer or a refusal', async () => {
  jest.useFakeTimers()
  const {service, store} = await openClient()
  const prompt = {prompt: 'Your password?', type: PassphraseType.passPhrase, windowTitle: 'Zarnith'}
  // A refusal is turned into a value, so that answers and refusals can be awaited in the same way.
  const ask = (retryLabel?: string) => {
    const pinentry = {...prompt, features: {showTyping: {allow: true, label: 'Show'}}, retryLabel}
    return service.client.answerTo('zarnith.1.secretUi.getPassphrase', {pinentry}).catch(({wire}) => wire)
  }
  const shown = () => store.getState().pinentry

  const first = ask()
  await wait()
  expect(shown()).toMatchObject({...prompt, showTyping: {allow: true, label: 'Show'}})
  // Nobody sees the first question any more.
  const second = ask(invalidPasswordErrorString)
  await wait()
  // The second question has replaced the first, which has to be refused at once. Otherwise the
  // service would go on waiting for an answer that nobody can give.
  expect(await first).toMatchObject({desc: 'Input canceled'})
  expect(shown()).toMatchObject({retryLabel: 'Incorrect password.'})
  store.dispatch(createOnSubmit({password: 'secret'}))
  expect(await second).toEqual({passphrase: 'secret', storeSecret: false})
  // Compares by identity: the prompt is back to the initial state itself, with nothing left of the
  // question or the password.
  expect(shown()).toBe(noQuestion)

  const third = ask()
  await wait()
  store.dispatch(createOnCancel())
  expect(await third).toMatchObject({desc: 'Input canceled'})
  expect(shown()).toBe(noQuestion)

  // An answer would reach nobody.
  ask()
  await wait()
  service.drop()
  await wait()
  expect(shown()).toBe(noQuestion)
})
