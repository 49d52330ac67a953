/*
 * Checks what the user is told about a failure, what becomes of odd thrown values, and which
 * failures aren't worth showing.
 */
import {StatusCode} from '@/constants/protocol/zarnith1'
import {convertToError, isEOFError, isErrorTransient, niceError, RPCError, toRPCError} from './errors'
import {errors} from './transport'

// A code with a text of its own wins over the desc. Otherwise the service's words are capitalized,
// which turns 'API' into 'Api', while the client's own errors, which name no method, keep capitals
// such as 'PGP'. A full stop is added unless the text already ends a sentence.
test.each([
  [undefined, ''],
  [{code: StatusCode.scapinetworkerror}, 'You are offline.'],
  [{code: StatusCode.scbadloginpassword, desc: 'x'}, 'Looks like a bad password.'],
  [{code: StatusCode.scgeneric, desc: 'API call failed'}, 'Api call failed.'],
  [{desc: 'it is over.'}, 'It is over.'],
  [{code: StatusCode.scnotfound, desc: 'There is no such emoji.'}, 'There is no such emoji.'],
  [new RPCError('API call failed', StatusCode.scgeneric, [], '', 'a.b'), 'Api call failed.'],
  [new Error('plain'), 'Plain.'],
  [new Error('Please allow Zarnith to record! You can.'), 'Please allow Zarnith to record! You can.'],
  [toRPCError(new Error('Your PGP key would go')), 'Your PGP key would go.'],
  [new RPCError('', 0), 'Unknown error.'],
])('the user reads about %j: %s', (error, text) => {
  expect(niceError(error)).toBe(text)
})

test('anything thrown becomes an error', () => {
  const error = new RPCError('no', 1)
  expect(convertToError(error)).toBe(error)
  expect(convertToError({code: 7, desc: 'no'}, 'chat.1.local.getThreadLocal')).toMatchObject({
    code: 7,
    message: 'no',
    method: 'chat.1.local.getThreadLocal',
  })
  expect(convertToError('text').message).toBe('Unknown error: "text"')
  const circular: {self?: object} = {}
  // An object that contains itself can't become JSON, so the text falls back to a plain one.
  circular.self = circular
  expect(convertToError(circular).message).toBe('Unknown error: [object Object]')
})

test('a lost connection and a slow query for the state of syncing are not worth showing', () => {
  const {EOF, msg} = errors
  const lost = new RPCError(msg[EOF] ?? '', EOF)
  const timeout = (method: string) =>
    new RPCError('context deadline exceeded', StatusCode.sctimeout, undefined, undefined, method)
  // Each row has an error and what isEOFError and isErrorTransient say of it. The EOF code with
  // another text means a call in doubt, which has to be shown; a plain Error has no code.
  const cases: Array<[unknown, boolean, boolean]> = [
    [lost, true, true],
    [new RPCError('else', EOF), false, false],
    [timeout('zarnith.1.SimpleFS.simpleFSSyncStatus'), false, true],
    [timeout('zarnith.1.SimpleFS.simpleFSList'), false, false],
    [new Error(lost.message), false, false],
    [undefined, false, false],
  ]
  expect(cases.map(([error]) => [error, isEOFError(error), isErrorTransient(error)])).toEqual(cases)
})
