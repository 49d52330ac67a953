/*
 * Pushes notices from the simulated service into a running client and checks what the store and
 * the thread make of them. Each test opens the thread with bob through openThread, pushes one or
 * more notices, waits for the handlers, and then reads the state or the recorded actions. Watching
 * has to begin after the thread is open, or the actions of opening it would be recorded too.
 */
import {openChatWith, wait} from '@/actions/chat/testing'
import {watchActions} from '@/app/testing'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {waitingKeyInboxSyncStarted} from '@/constants/chat'
import {StaleUpdateType, SyncInboxResType} from '@/constants/protocol/chat1'
import {TeamRole} from '@/constants/protocol/zarnith1'
import {noTeamID} from '@/constants/teams/ids'
import {listenAction} from '@/util/listener'
import {toInboxItem, toUnverifiedItem} from '../../../service/chat/inbox-items'

beforeEach(() => {
  jest.useFakeTimers()
})

/**
 * Adds to the opened client what these tests share: pushing a notice, building an inbox item and
 * recording the actions that matter here.
 */
const openThread = async () => {
  const client = await openChatWith('bob')
  const {service, store, talk} = client
  await client.open(client.id)
  return {
    ...client,
    // A count is present in the map from the first start until the key is cleared, so has() is
    // enough to tell a running sync.
    isSyncing: () => store.getState().waiting.counts.has(waitingKeyInboxSyncStarted),
    // The item gets version talk.version + 1 while talk itself keeps its own, so each call gives
    // the same version until the talk changes.
    item: () => toInboxItem(service.world, {...talk, version: talk.version + 1}, 'alice'),
    push: service.world.push,
    watch: () =>
      watchActions(
        'chat2:inboxRefresh',
        'chat2:markConversationsStale',
        'chat2:metaRequestTrusted',
        'chat2:metasReceived',
        'waiting:clearWaiting'
      ),
  }
}

test('what was missed comes with the next sync, the open thread first', async () => {
  const {callsOf, chat, isSyncing, push, service, talk, talkWith, watch} = await openThread()
  // Carol's conversation is the one that the sync will report as removed.
  const gone = talkWith('carol').id
  // Two starts are followed by a single end further down, which must still leave no sync running.
  push('chat.1.NotifyChat.chatInboxSyncStarted', undefined)
  push('chat.1.NotifyChat.chatInboxSyncStarted', undefined)
  await wait()
  expect(isSyncing()).toBe(true)

  const seen = watch()
  const loads = callsOf('chat.1.local.getThreadNonblock').length
  // The raised version marks the talk as changed since the client loaded it.
  talk.version++
  const conv = toUnverifiedItem(service.world, talk, 'alice')
  push('chat.1.NotifyChat.chatInboxSynced', {
    syncRes: {
      incremental: {items: [{conv, shouldUnbox: true}], removals: [gone]},
      syncType: SyncInboxResType.incremental,
    },
  })
  await wait()
  // The order is the point here: the thread is marked stale before the spinner ends and before the
  // metas arrive. Later actions are left open by the slice.
  expect(seen.slice(0, 4)).toEqual([
    'chat2:markConversationsStale',
    'waiting:clearWaiting',
    'chat2:metasReceived',
    'chat2:metaRequestTrusted',
  ])
  expect(isSyncing()).toBe(false)
  // One load more than before, so the open thread is fetched again once and not twice.
  expect(callsOf('chat.1.local.getThreadNonblock')).toHaveLength(loads + 1)
  expect(chat().metaMap.has(gone)).toBe(false)
  expect(chat().metaMap.get(talk.id)?.trustedState).toBe('trusted')
})

test.each([
  [SyncInboxResType.current, ['waiting:clearWaiting']],
  [SyncInboxResType.clear, ['waiting:clearWaiting', 'chat2:inboxRefresh']],
] as const)('a sync of type %i', async (syncType, expected) => {
  const {push, watch} = await openThread()
  const seen = watch()
  push('chat.1.NotifyChat.chatInboxSynced', {syncRes: {syncType}})
  await wait()
  // For the type current the slice must hold a single entry, which also proves that no second
  // watched action followed. For clear, the refresh has to come after the waiting has ended.
  expect(seen.slice(0, 2)).toEqual(expected)
})

test('a stale thread loses its messages, and gets them again when it is on view', async () => {
  const {chat, conversationID, go, id, open, ordinals, push, talkWith} = await openThread()
  const {id: other} = talkWith('carol')
  // Carol's thread now covers bob's, so bob's is loaded but no longer on view when both are
  // declared stale.
  await open(other)
  expect(chat().messageMap.has(id)).toBe(true)
  push('chat.1.NotifyChat.chatThreadsStale', {
    updates: [
      {convID: conversationID, updateType: StaleUpdateType.clear},
      {convID: Buffer.from(other, 'hex'), updateType: StaleUpdateType.clear},
    ],
  })
  await wait()
  // Bob's messages are dropped and not fetched, while carol's, being on view, are already back.
  expect(ordinals()).toEqual([])
  expect(chat().messageOrdinals.get(other)?.length).toBeGreaterThan(0)
  // Going back puts bob's thread on view again, and that is what loads it.
  await go(createNavigateUp())
  expect(ordinals().length).toBeGreaterThan(0)
})

test('the settings of a conversation follow the service', async () => {
  const {chat, conversationID: convID, id, item, push} = await openThread()
  const setRole = (role: TeamRole) => {
    const convSettings = {minWriterRoleInfo: {cannotWrite: true, role}}
    push('chat.1.NotifyChat.chatSetConvSettings', {conv: {...item(), convSettings}, convID})
  }
  // The second push has the role none, and the check below still finds 'admin': such a role does
  // not replace the known one.
  setRole(TeamRole.admin)
  setRole(TeamRole.none)
  // This notice comes without a conv, and must leave the meta as it is.
  push('chat.1.NotifyChat.chatSetConvRetention', {convID})
  await wait()
  const meta = () => chat().metaMap.get(id)
  expect(meta()).toMatchObject({cannotWrite: true, minWriterRole: 'admin'})
  // This item sets no convSettings of its own, so the minimum role falls back to 'reader' along
  // with the new headline.
  push('chat.1.NotifyChat.chatConvUpdate', {conv: {...item(), headline: 'Plans'}})
  await wait()
  expect(meta()).toMatchObject({description: 'Plans', minWriterRole: 'reader'})
})

test('uploads, proofs and unknown teams', async () => {
  const {conversationID: convID, push, store} = await openThread()
  const ratios: Array<number> = []
  listenAction('chat2:attachmentUploading', (_state, {payload}) => {
    ratios.push(payload.ratio)
  })
  const teams: Array<string> = []
  listenAction('teams:manageChatChannels', (_state, {payload}) => {
    teams.push(payload.teamID)
  })
  const outboxID = Uint8Array.of(1)
  push('chat.1.NotifyChat.chatAttachmentUploadStart', {convID, outboxID})
  // A total of 0 must not lead to a division by zero: 1 of 0 gives the ratio 0, and 1 of 4 gives
  // 0.25. The 0.01 before them comes from the start notice.
  for (const bytesTotal of [0, 4])
    push('chat.1.NotifyChat.chatAttachmentUploadProgress', {bytesComplete: 1, bytesTotal, convID, outboxID})
  // Carol alone is among the breaks, so bob counts as fixed and ends without a broken mark.
  push('chat.1.NotifyChat.chatIdentifyUpdate', {
    update: {breaks: {breaks: [{user: {username: 'carol'}}]}, CanonicalName: 'bob,carol'},
  })
  // No team has this name, so the page is asked for with noTeamID instead of not at all.
  push('chat.1.chatUi.chatShowManageChannels', {teamname: 'nobody'})
  await wait()
  expect(ratios).toEqual([0.01, 0, 0.25])
  expect(teams).toEqual([noTeamID])
  const {infoMap} = store.getState().users
  expect([infoMap.get('bob')?.broken, infoMap.get('carol')?.broken]).toEqual([undefined, true])
})
