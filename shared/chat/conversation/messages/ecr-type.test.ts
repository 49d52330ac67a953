import {type MessageText, makeMessageSystemText, makeMessageText} from '@/constants/chat'
import {OutboxErrorType} from '@/constants/protocol/chat1'
import {getEcrType} from './ecr-type'

const refused = {errorReason: 'no', outboxID: 'ab', submitState: 'failed'} as const

test.each<[string | undefined, Partial<MessageText>]>([
  ['RETRY_CANCEL', refused],
  ['RETRY_CANCEL', {...refused, submitState: 'pending'}],
  ['EDIT_CANCEL', {...refused, errorTyp: OutboxErrorType.toolong}],
  ['CANCEL', {...refused, errorTyp: OutboxErrorType.minwriter}],
  ['CANCEL', {...refused, errorTyp: OutboxErrorType.restrictedbot}],
  ['CANCEL', {...refused, outboxID: ''}],
  [undefined, {...refused, flipGameID: 'cd'}],
  [undefined, {...refused, submitState: undefined}],
  [undefined, {submitState: 'pending'}],
])('%s is offered for a text with %j', (type, message) => {
  expect(getEcrType(makeMessageText(message), 'alice')).toBe(type)
})

test('a notice offers nothing', () => {
  expect(getEcrType(makeMessageSystemText(refused), 'alice')).toBeUndefined()
})
