/*
 * Checks how engineGenAction turns a service method's dotted name into an action type, and when
 * the payload carries a response. The listed methods aren't in the burst set, so the expected
 * actions have no meta.
 */
import type {ActionType} from '.'
import {engineGenAction} from './engine-gen'

test.each([
  ['chat.1.chatUi.chatThreadCached', 'engine-gen:chat1ChatUiChatThreadCached'],
  ['zarnith.1.NotifySession.loggedIn', 'engine-gen:zarnith1NotifySessionLoggedIn'],
  ['zarnith.1.rekeyUI.delegateRekeyUI', 'engine-gen:zarnith1RekeyUIDelegateRekeyUI'],
  ['zarnith.1.provisionUi.DisplayAndPromptSecret', 'engine-gen:zarnith1ProvisionUiDisplayAndPromptSecret'],
] satisfies Array<[string, ActionType]>)('%s becomes %s', (method, type) => {
  const params = {}
  expect(engineGenAction(method, params)).toEqual({payload: {params}, type})
})

test('a response is there only for a call that a listener answers', () => {
  const response = {error: jest.fn(), result: jest.fn()}
  // The first two parts stay as they are and the rest are capitalised: a, 1, b, c give a1BC.
  expect(engineGenAction('a.1.b.c', 1, response)).toEqual({
    payload: {params: 1, response},
    type: 'engine-gen:a1BC',
  })
  // toEqual would pass over a response key that is there but undefined; this check doesn't.
  expect(engineGenAction('a.1.b.c', 1).payload).not.toHaveProperty('response')
})
