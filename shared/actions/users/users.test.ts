/*
 * Runs the user listeners against a test service and checks what ends up in the store: bios,
 * blocks, full names, broken identities and the error of a vouch. Each test opens its own client,
 * dispatches actions through go and, where needed, sets rules that make a service call fail or
 * answer late.
 */
import {openChat, wait} from '@/actions/chat/testing'
import {createSearch} from '@/constants/actions/team-building'
import {createShowUser} from '@/constants/actions/tracker'
import {
  createGetBio,
  createGetBlockState,
  createSetUserBlocks,
  createUpdateBrokenState,
  createUpdateFullnames,
  createWotReact,
} from '@/constants/actions/users'
import {WotReactionType} from '@/constants/protocol/zarnith1'
import {getFullname, getIsBroken} from '@/constants/users'

const open = async () => {
  // Fake timers let wait(1000) pass a held answer without real time going by.
  jest.useFakeTimers()
  const client = await openChat()
  return {...client, state: client.store.getState}
}

test('a bio is asked for until it is there', async () => {
  const {callsOf, go, service, state} = await open()
  service.rules.fail('zarnith.1.user.userCard', 'scapinetworkerror', 'No network', 1)
  // The first visit fails, the second fetches the bio and the third finds it stored, hence two
  // calls for three visits.
  for (const _visit of [1, 2, 3]) await go(createGetBio({username: 'grace'}))
  expect(state().users.infoMap.get('grace')?.bio).toBe('Illustrator. Mostly birds.')
  expect(callsOf('zarnith.1.user.userCard')).toHaveLength(2)
})

test('a block shows once it is set, and one that is refused is told of', async () => {
  const {go, service, state} = await open()
  const block = () => go(createSetUserBlocks({blocks: [{setChatBlock: true, username: 'Nils'}]}))
  service.rules.fail('zarnith.1.user.setUserBlocks', 'scgeneric', 'Not now', 1)
  await block()
  // The refusal ends the handler before it asks for the new block state, so the map stays empty
  // and only the error shows.
  expect([state().config.globalError?.message, state().users.blockMap.size]).toEqual(['Not now', 0])
  await block()
  // The block was set for 'Nils' but is found under 'nils': the map's keys are in lower case.
  expect(state().users.blockMap.get('nils')).toEqual({chatBlocked: true, followBlocked: false})
})

test('a block still shows when what was asked before it is answered late', async () => {
  const {go, service, state} = await open()
  // Holds back only the first question, about both users. The one that follows the block is
  // answered at once, so the older answer comes last and may fill in bob but not undo nils.
  service.rules.hold('zarnith.1.user.getUserBlocks', 1000, 1)
  await go(createGetBlockState({usernames: ['bob', 'nils']}))
  await go(createSetUserBlocks({blocks: [{setChatBlock: true, username: 'nils'}]}))
  await wait(1000)
  const {blockMap} = state().users
  expect(['bob', 'nils'].map(name => blockMap.get(name)?.chatBlocked)).toEqual([false, true])
})

test('a look at somebody who was blocked before the start shows it', async () => {
  const {go, service, state} = await open()
  // Set at the service directly, without the app's own action, so the store can learn of it only
  // through the look at bob.
  await service.act('alice', 'zarnith.1.user.setUserBlocks', {
    blocks: [{setChatBlock: true, username: 'bob'}],
  })
  await go(createShowUser({asTracker: false, skipNav: true, username: 'bob'}))
  expect(state().users.blockMap.get('bob')).toEqual({chatBlocked: true, followBlocked: false})
})

test('a search fills in missing names, but not with what was typed', async () => {
  const {go, state} = await open()
  const search = (query: string) =>
    go(createSearch({includeContacts: false, namespace: 'people', query, service: 'zarnith'}))
  // An empty name is open to being filled, as kofi's is. Lena's is already there and must survive
  // her search, and bob's must stay empty after the search for a number.
  await go(createUpdateFullnames({usernameToFullname: {bob: '', kofi: '', lena: 'L. B.'}}))
  for (const query of ['+12125550142', 'kofi', 'lena']) await search(query)
  expect(['bob', 'kofi', 'lena'].map(name => getFullname(state(), name))).toEqual([
    '',
    'Kofi Mensah',
    'L. B.',
  ])
  // Kofi was never blocked. His entry is there because the results of a people search ask for the
  // block state of those found.
  expect(state().users.blockMap.has('kofi')).toBe(true)
})

test('who is named as broken and as fixed at once is broken', async () => {
  const {go, state} = await open()
  await go(createUpdateBrokenState({newlyBroken: ['bob', 'carol'], newlyFixed: []}))
  // Bob is in both lists and stays broken, while carol is only in the fixed one and is cleared.
  await go(createUpdateBrokenState({newlyBroken: ['bob'], newlyFixed: ['bob', 'carol']}))
  expect(['bob', 'carol'].map(name => getIsBroken(state().users.infoMap, name))).toEqual([true, false])
})

test('the review of a vouch learns why it failed', async () => {
  const {go, service, state} = await open()
  service.rules.fail('zarnith.1.wot.wotReact', 'scgeneric', 'It was revoked', 1)
  // With fromModal the error goes to the profile's state for the dialog to show.
  await go(createWotReact({fromModal: true, reaction: WotReactionType.accept, sigID: '1', voucher: 'bob'}))
  expect(state().profile.wotAuthorError).toBe('It was revoked')
})
