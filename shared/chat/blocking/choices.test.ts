import {conversationIDToKey} from '@/constants/chat/ids'
import {type BlockParams, type Choice, defaultReport, firstChoices, offersToLeave, wishesOf} from './choices'

const convID = conversationIDToKey(new Uint8Array([1]))
const fromMessage = {
  blockUserByDefault: true,
  context: 'message-popup-single',
  convID,
  username: 'bob',
} as const
const reportOnly = {chatBlocked: false, followBlocked: false, report: defaultReport}

test.each<[string, BlockParams, Choice | undefined, string[]]>([
  ['a profile', {username: 'bob'}, undefined, []],
  ['a chat of two', fromMessage, undefined, ['blockConversation', 'setBlocks']],
  ['a chat of two, only to report', fromMessage, reportOnly, ['reports', 'setBlocks']],
  ['a chat with somebody blocked before', {convID, others: ['Nils']}, undefined, ['blockConversation']],
  ['a message in a group', {...fromMessage, context: 'message-popup'}, undefined, ['setBlocks']],
  ['a group', {convID, others: ['bob', 'carol']}, undefined, ['blockConversation']],
  ['a team', {convID, team: 'lantern'}, undefined, ['leaveTeam']],
])('finishing from %s', (_where, params, choice, wanted) => {
  const first = firstChoices(params)
  const choices = choice ? {...first, newBlocks: new Map([['bob', choice]])} : first
  const wishes = wishesOf(params, choices, new Map([['nils', {chatBlocked: true, followBlocked: false}]]))
  expect(Object.entries(wishes).flatMap(([name, wish]) => ([wish].flat()[0] ? name : []))).toEqual(wanted)
})

test('the user may stay with somebody who has no account yet', () => {
  expect(offersToLeave({convID, others: ['12125550142@phone'], username: 'nils'})).toBe(true)
})
