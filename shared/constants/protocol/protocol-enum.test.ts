/*
 * Checks the enum tables in both directions, for the type checker as well as at run time, with
 * samples from three protocols.
 */
import * as Chat1 from './chat1'
import {type EnumName, enumNumbers} from './protocol-enum'
import * as Stellar1 from './stellar1'
import * as Zarnith1 from './zarnith1'

test('an enum reads by name, by number and in order', () => {
  // The literal annotation is a test of its own: it compiles only while the type knows that index
  // 3 is 'admin'.
  const name: 'admin' = Zarnith1.TeamRole[3]
  const value: 3 = Zarnith1.TeamRole.admin
  expect([name, value]).toEqual(['admin', 3])

  const role: EnumName<typeof Zarnith1.TeamRole> = 'writer'
  const fromName: Zarnith1.TeamRole = Zarnith1.TeamRole[role]
  expect(Zarnith1.TeamRole[fromName]).toBe('writer')

  const groups = Chat1.ConversationCommandGroupsTyp
  expect(enumNumbers(groups).map(number => groups[number])).toEqual(['builtin', 'custom', 'none'])
})

test('what is no member finds nothing', () => {
  // BundleVersion shows why 0 is free: its list starts with null, so 'v1' is 1.
  const unknown: number = 0
  expect(Chat1.MessageUnboxedState[unknown]).toBeUndefined()
  expect(Chat1.UIInboxBigTeamRowTyp[unknown]).toBeUndefined()
  expect(Stellar1.BundleVersion[unknown]).toBeUndefined()
  expect('toString' in Chat1.MessageType).toBe(false)
})

// Written out by hand because position makes the number: a name inserted before 'canceled' would
// turn its 6 into 7 and fail here.
test('numbers are those of the wire', () => {
  expect([
    Chat1.MessageType.pin,
    Chat1.MessageUnboxedState.valid,
    Chat1.JourneycardType.channelInactive,
    Chat1.ConversationErrorType.none,
    Chat1.GetThreadReason.localize,
    Stellar1.PaymentStatus.canceled,
    Stellar1.ParticipantType.ownaccount,
    Zarnith1.TeamRole.none,
    Zarnith1.ReacjiSkinTone.none,
  ]).toEqual([18, 1, 6, 6, 13, 6, 4, 0, 0])
})
