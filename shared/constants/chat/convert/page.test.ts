/*
 * Checks where the conversion of a page places pending messages, by comparing nothing but the
 * resulting ordinals. The helpers build the smallest messages that the conversion accepts, and the
 * state supplies what the thread already holds.
 */
import type {UIMessage} from '@/constants/protocol/calls/chat-records'
import {JourneycardType, MessageType, MessageUnboxedState} from '@/constants/protocol/chat1/enums'
import {BigMap} from '@/util/big-map'
import {makeMessageDeleted} from '../records/stand-ins'
import {stateWith} from '../testing'
import {uiMessagesToMessages} from './page'

/**
 * The default ordinal of 0 stands for an upload without a place. The uploads share one `ctime`, so
 * sorting by time leaves them in the order that reversing the page gave.
 */
const upload = (outboxID: string, ordinal = 0): UIMessage => ({
  outbox: {body: '', ctime: 1, isEphemeral: false, messageType: MessageType.attachment, ordinal, outboxID},
  state: MessageUnboxedState.outbox,
})
const placeholder = (messageID: number): UIMessage => ({
  placeholder: {hidden: false, messageID},
  state: MessageUnboxedState.placeholder,
})

/**
 * Adding 0.001 repeatedly leaves floating-point remainders, hence the rounding to three decimals.
 */
const ordinals = (state = stateWith(), ...messages: UIMessage[]) =>
  uiMessagesToMessages(state, 'ab', messages).map(({ordinal}) => Number(ordinal.toFixed(3)))

test('uploads without a place go below all of their page, the oldest first', () => {
  const card: UIMessage = {
    journeycard: {cardType: JourneycardType.welcome, highlightMsgID: 0, openTeam: false, ordinal: 57.002},
    state: MessageUnboxedState.journeycard,
  }
  // The highest ordinal given is the card's 57.002, though it isn't the first in the page. The
  // page has the newest first, so '02' is older than '01' and gets 57.003, which leaves 57.004 for
  // '01'.
  const page = [upload('01'), upload('02'), card, upload('03', 57.001), placeholder(57), placeholder(56)]
  expect(ordinals(undefined, ...page)).toEqual([57.004, 57.003, 57.002, 57.001, 57, 56])
})

test('an upload does not take the place of a deleted one', () => {
  // This record is in the message map but not in the list of ordinals, which ends at 57. Going by
  // the list alone would hand out 57.001 a second time.
  const deleted = makeMessageDeleted({ordinal: 57 + 0.001})
  const state = stateWith({
    chat2: {
      messageMap: new Map([['ab', new BigMap([[deleted.ordinal, deleted]])]]),
      messageOrdinals: new Map([['ab', [56, 57]]]),
    },
  })
  expect(ordinals(state, upload('02'))).toEqual([57.002])
})

test('one bad message does not take the others along', () => {
  // It has a state but no content to go with it, so it must yield no record while its neighbours
  // still do.
  const broken = JSON.parse('{"state":1}')
  expect(ordinals(undefined, placeholder(2), broken, upload('01'))).toEqual([2, 2.001])
})
