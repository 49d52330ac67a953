/*
 * Checks which events close a chat search for people, and that its picks live exactly as long as
 * the search does.
 */
import {openChat} from '@/actions/chat/testing'
import {createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import {createAddUsersToTeamSoFar, createFinishedTeamBuilding} from '@/constants/actions/team-building'
import {getVisibleScreen} from '@/router-v2/navigation'

const bob = {id: 'bob', prettyName: 'Bob', serviceId: 'zarnith', serviceMap: {}, username: 'bob'} as const

test.each([
  ['finished', createFinishedTeamBuilding({namespace: 'chat2'}), 'chatRoot'],
  ['finished in another feature', createFinishedTeamBuilding({namespace: 'people'}), 'chatNewChat'],
  ['left', createNavigateUp(), 'chatRoot'],
])('a search for people that is %s', async (_how, action, screen) => {
  jest.useFakeTimers()
  const {chat, go} = await openChat()
  await go(
    createNavigateAppend({path: [{props: {namespace: 'chat2', title: 'New chat'}, selected: 'chatNewChat'}]})
  )
  await go(createAddUsersToTeamSoFar({namespace: 'chat2', users: [bob]}))
  await go(action)
  expect(getVisibleScreen()?.name).toBe(screen)
  // The one pick survives only where the search is still on view. Finishing the search of the
  // people namespace must not touch that of chat2, so this row expects 1 and the others 0.
  expect(chat().teamBuilding.teamSoFar.size).toBe(screen === 'chatNewChat' ? 1 : 0)
})
