import * as Ids from './ids'

test('a conversation key names a conversation unless it is empty or stands in for one', () => {
  // 0 and 7 need a leading zero each: 0, 7, 171, 255 give 00 07 ab ff.
  const bytes = Uint8Array.of(0, 7, 171, 255)
  expect(Ids.conversationIDToKey(bytes)).toBe('0007abff')
  expect(Ids.keyToConversationID('0007abff')).toEqual(bytes)
  const invalid = [undefined, '', 'EMPTY', 'PENDING-WAITING', 'PENDING-ERROR']
  expect(invalid.filter(Ids.isValidConversationIDKey)).toEqual([])
  expect(Ids.isValidConversationIDKey('0007abff')).toBe(true)
})

test('a new outbox id survives the way to the service and back', () => {
  const id = Ids.generateOutboxID()
  const text = Ids.rpcOutboxIDToOutboxID(id)
  expect(text).toMatch(/^[0-9a-f]{16}$/)
  expect(Ids.outboxIDToRpcOutboxID(text)).toEqual(id)
})
