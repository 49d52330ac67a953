/*
 * Tests the team hooks and the welcome message against a store and service from the shared testing
 * helper. Each test opens its own client and renders inside a provider for that client's store, so
 * hooks and assertions read the same state. Service delays and failures are set per method to
 * force particular orders of events.
 */
import {act, render, renderHook, screen} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {openTeams} from '@/actions/teams/testing'
import {createSetParticipants} from '@/constants/actions/chat'
import {createLoadTeam} from '@/constants/actions/teams'
import {noParticipantInfo} from '@/constants/chat/participants'
import type {TeamID} from '@/constants/teams/ids'
import {renderWelcomeMessage} from './render-welcome-message'
import {useAllChannelMetas, useChannelParticipants, useChannelSize} from './use-channels'
import {useTeamDetailsSubscribe, useTeamsSubscribeMountOnly} from './use-subscriptions'

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The hooks are rendered without a navigator, so focus is replaced by a plain effect. It still
  // cleans up and runs again when the callback changes, which the subscription counts depend on.
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}))

beforeEach(() => {
  jest.useFakeTimers()
})

const open = async () => {
  const client = await openTeams()
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={client.store}>{children}</Provider>
  return {...client, wrapper}
}

// Rendering again with the same team must change nothing; switching teams must release the old one
// and take the new one; unmounting must release everything.
test('every subscription ends once', async () => {
  const {idOf, teams, wrapper} = await open()
  const [bookclub, lantern] = [idOf('bookclub'), idOf('lantern')]
  const {rerender, unmount} = renderHook<void, {teamID: TeamID}>(
    ({teamID}) => {
      useTeamsSubscribeMountOnly()
      useTeamDetailsSubscribe(teamID)
    },
    {initialProps: {teamID: lantern}, wrapper}
  )
  const counts = () => [
    teams().teamMetaSubscribeCount,
    teams().teamDetailsSubscriptionCount.get(lantern),
    teams().teamDetailsSubscriptionCount.get(bookclub),
  ]
  // Bookclub has no entry yet, hence undefined. After the switch and the unmount it reads 0,
  // because the entry stays and is counted down.
  expect(counts()).toEqual([1, 1, undefined])
  rerender({teamID: lantern})
  rerender({teamID: bookclub})
  expect(counts()).toEqual([1, 0, 1])
  unmount()
  expect(counts()).toEqual([0, 0, 0])
})

test('the channels of the last team don’t come back late', async () => {
  const {idOf, service, wait, wrapper} = await open()
  const {rerender, result} = renderHook<ReturnType<typeof useAllChannelMetas>, {teamID: TeamID}>(
    ({teamID}) => useAllChannelMetas(teamID),
    {initialProps: {teamID: idOf('lantern')}, wrapper}
  )
  const names = () => [...result.current.channelMetas.values()].map(({channelname}) => channelname)
  await wait()
  expect(names()).toContain('design')

  const method = 'chat.1.local.getTLFConversationsLocal'
  service.rules.delays.set(method, 500)
  // The void makes the callback return nothing, so act doesn't wait for the slowed reload and the
  // team can change while it is still pending.
  act(() => void result.current.reloadChannels())
  await wait()
  // Lifted once the slow request is under way, so that bookclub's channels load without the delay
  // and lantern's answer comes last.
  service.rules.delays.delete(method)
  rerender({teamID: idOf('bookclub')})
  await wait()
  expect(names()).toEqual(['general'])
  // Longer than the 500 delay, so lantern's late answer has arrived by now and must have been
  // ignored.
  await wait(1000)
  expect(names()).toEqual(['general'])
  expect(result.current.loadingChannels).toBe(false)

  service.rules.fail(method, 'scgeneric', 'broken', 1)
  await act(() => result.current.reloadChannels())
  expect(result.current.error).toMatchObject({message: 'broken'})
  // A failed reload reports its error but keeps the channels already shown.
  expect(names()).toEqual(['general'])
})

test('a channel’s people are members of its team and no bots', async () => {
  const {go, idOf, wrapper} = await open()
  const teamID = idOf('lantern')
  const all = ['bob', 'stranger', 'pollbot', 'priya']
  await go(
    createSetParticipants({
      participants: [{conversationIDKey: 'ab', participants: {...noParticipantInfo, all}}],
    })
  )
  const {result} = renderHook(() => useChannelParticipants(teamID, 'ab'), {wrapper})
  // Participants are known but the team's members aren't, so nobody can be confirmed yet.
  expect(result.current).toEqual([])
  await go(createLoadTeam({teamID}))
  expect(result.current).toEqual(['bob', 'priya'])
  // Calling the hook inside map is fine here because the array has the same two entries on each
  // render.
  const sizes = renderHook(() => ['ab', 'unheard of'].map(id => useChannelSize(teamID, id)), {wrapper})
  // The size matches the two people left above; -1 stands for a channel without known
  // participants.
  expect(sizes.result.current).toEqual([2, -1])
})

test.each([
  [{display: 'Ahoy\n\n  \nall', raw: '', set: true}, false, 'Ahoy\nall'],
  [{display: '', raw: '', set: false}, true, /Welcome to the team!$/],
  [{display: '', raw: '', set: false}, false, /introduce yourself\.$/],
])('the welcome %j', async (message, cannotWrite, text) => {
  const {wrapper} = await open()
  render(renderWelcomeMessage(message, cannotWrite), {wrapper})
  expect(screen.getByText(text)).toBeOnTheScreen()
})
