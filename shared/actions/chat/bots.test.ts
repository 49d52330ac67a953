/*
 * Runs the bot listeners against a chat client that has a conversation with bob open. The tests
 * send actions through go, then look at what became of the store and the visible screen. An
 * ordered failure hits one call to the named service method, so sending the same action again
 * shows the recovery.
 */
import {openTalk} from '@/actions/chat/testing'
import {
  createAddBotMember,
  createRefreshBotPublicCommands,
  createRefreshBotRoleInConv,
  createRefreshBotSettings,
  createRemoveBotMember,
} from '@/constants/actions/chat'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {waitingKeyBotAdd} from '@/constants/chat'
import {getVisibleScreen} from '@/router-v2/navigation'

beforeEach(() => {
  jest.useFakeTimers()
})

test('a bot moves in with its limits, and out again', async () => {
  const {chat, conversationIDKey, fail, go, store} = await openTalk('bob')
  const bot = {conversationIDKey, username: 'pollbot'}
  const role = () => chat().botTeamRoleInConvMap.get(conversationIDKey)?.get(bot.username)
  const screen = () => getVisibleScreen()?.name
  const add = createAddBotMember({
    ...bot,
    allowCommands: true,
    allowMentions: false,
    convs: [],
    restricted: true,
  })
  await go(
    createNavigateAppend({path: [{props: {...bot, botUsername: bot.username}, selected: 'chatInstallBot'}]})
  )
  fail('chat.1.local.addBotMember')
  await go(add)
  // A failed add leaves the install screen open, and its error is filed under the waiting key the
  // call was given. The second, identical add gets through and closes the screen.
  expect(screen()).toBe('chatInstallBot')
  expect(store.getState().waiting.errors.get(waitingKeyBotAdd)?.message).toBe('No network')
  await go(add)
  expect(screen()).toBe('chatConversation')

  await go(createRefreshBotRoleInConv(bot), createRefreshBotSettings(bot))
  expect(role()).toBe('restrictedbot')
  const settings = {cmds: true, convs: [], mentions: false}
  expect(chat().botSettings.get(conversationIDKey)?.get(bot.username)).toEqual(settings)

  await go(createRemoveBotMember(bot))
  await go(createRefreshBotRoleInConv(bot))
  // A bot without a role is filed as null, not as the word none.
  expect(role()).toBeNull()
})

test('commands that could not be read are no empty list', async () => {
  const {chat, fail, go} = await openTalk('bob')
  const username = 'pollbot'
  const refresh = () => go(createRefreshBotPublicCommands({username}))
  const commands = () => chat().botPublicCommands.get(username)
  fail('chat.1.local.listPublicBotCommandsLocal')
  await refresh()
  // The flag tells a failed read from a bot that has no commands, since both give an empty list.
  expect(commands()).toEqual({commands: [], loadError: true})
  await refresh()
  expect(commands()).toMatchObject({commands: [expect.any(String)], loadError: false})
})
