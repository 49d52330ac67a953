/*
 * Tests reactions, exploding messages, link previews and pins in a talk with bob. Each test runs
 * actions through go and then reads the outcome from the app's state with last or chat, from the
 * error shown, or from the calls that callsOf lists. Failures and delays are set in the service's
 * rules, and have to be in place before the action that they are to affect.
 */
import {openTalk, wait} from '@/actions/chat/testing'
import {
  createPinMessage,
  createSetConvExplodingMode,
  createToggleMessageCollapse,
  createToggleMessageReaction,
  createUnfurlRemove,
  createUnfurlResolvePrompt,
  createUnpinMessage,
} from '@/constants/actions/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {ChatActivityType, UnfurlPromptAction} from '@/constants/protocol/chat1'

// The seconds that the tests below let pass are those of a faked clock, so they cost no real time.
beforeEach(() => {
  jest.useFakeTimers()
})

test('a reaction comes and goes, except on what is not sent', async () => {
  const {callsOf, conversationIDKey, error, fail, go, last, send, service} = await openTalk('bob')
  // The last text is looked up at each call, so the same helper aims at 'Cake?' first and at 'Real
  // cake.' later.
  const react = () =>
    go(createToggleMessageReaction({conversationIDKey, emoji: ':+1:', ordinal: last('text').ordinal}))
  const names = () => [...last('text').reactions.keys()]
  await send('Cake?')
  await react()
  expect(names()).toEqual([':+1:'])
  await react()
  expect(names()).toEqual([])

  // A plain failure is reported as being offline, while one with a code and a text of its own is
  // reported in those words.
  fail('chat.1.local.postReactionNonblock')
  await react()
  expect(error()).toBe('Failed to react. You are offline.')
  const gone = 'There is no such message.'
  service.rules.fail('chat.1.local.postReactionNonblock', 'scnotfound', gone, 1)
  await react()
  expect(error()).toBe(`Failed to react. ${gone}`)

  const before = callsOf('chat.1.local.postReactionNonblock').length
  // The post is held up for a second, so 'Real cake.' has no ID yet when the reaction is tried.
  // The count of calls then has to stay as it was.
  service.rules.delays.set('chat.1.remote.postRemote', 1000)
  await send('Real cake.')
  await react()
  expect(callsOf('chat.1.local.postReactionNonblock')).toHaveLength(before)
})

test('a reaction that is told of after its message has exploded shows no more', async () => {
  const {conversationIDKey, go, last, send, service} = await openTalk('bob')
  await go(createSetConvExplodingMode({conversationIDKey, seconds: 1}))
  await send('secret')
  const {id: supersedes} = last('text')
  // The message lives for one second, so after 1500 milliseconds it has exploded.
  await wait(1500)
  expect(last('text').exploded).toBe(true)
  const reactions = {':+1:': {decorated: '', users: {bob: {ctime: 1, reactionMsgID: 1}}}}
  // The news is pushed from the service's side, because the app itself refuses to react to an
  // exploded message.
  service.world.push('chat.1.NotifyChat.newChatActivity', {
    activity: {
      activityType: ChatActivityType.reactionUpdate,
      reactionUpdate: {
        convID: keyToConversationID(conversationIDKey),
        reactionUpdates: [{reactions: {reactions}, targetMsgID: supersedes}],
        userReacjis: {skinTone: 0, topReacjis: []},
      },
    },
  })
  // Without this pause an empty list could just mean that the news had not been handled yet.
  await wait()
  expect([...last('text').reactions.keys()]).toEqual([])
})

test('a link shows where it leads if the user wants that', async () => {
  const {chat, conversationIDKey, go, last, send} = await openTalk('bob')
  await send('https://lantern.example/night-map')
  const {id: messageID, ordinal} = last('text')
  const domain = 'lantern.example'
  expect(chat().unfurlPromptMap.get(conversationIDKey)?.get(messageID)).toEqual(new Set([domain]))

  const result = {actionType: UnfurlPromptAction.accept, accept: domain}
  await go(createUnfurlResolvePrompt({conversationIDKey, domain, messageID, result}))
  // The set of domains stays in the map and is merely emptied, hence a size of 0 and not
  // undefined.
  expect(chat().unfurlPromptMap.get(conversationIDKey)?.get(messageID)?.size).toBe(0)
  const preview = () => [...last('text').unfurls.values()][0]
  // The preview has a message ID of its own. Collapsing and removing go by that ID, while ordinal
  // still belongs to the text with the link.
  const id = preview()?.unfurlMessageID ?? 0
  expect(preview()).toMatchObject({isCollapsed: false, unfurl: {generic: {title: 'Night map'}}})

  await go(createToggleMessageCollapse({conversationIDKey, messageID: id, ordinal}))
  expect(preview()?.isCollapsed).toBe(true)
  await go(createUnfurlRemove({conversationIDKey, messageID: id}))
  expect(preview()).toBeUndefined()
})

test('a message can be pinned for all, and taken down again', async () => {
  const {chat, conversationIDKey, go, last} = await openTalk('bob')
  const {id: messageID} = last('text')
  const pinned = () => chat().metaMap.get(conversationIDKey)?.pinnedMsg
  await go(createPinMessage({conversationIDKey, messageID}))
  await wait()
  expect(pinned()).toMatchObject({message: {id: messageID}, pinnerUsername: 'alice'})
  await go(createUnpinMessage({conversationIDKey}))
  expect(pinned()).toBeUndefined()
})
