/*
 * Supplies the mishaps of the random runs: lost connections, slow or failing calls, restarts, a
 * change of user and news pushed by the service. `somethingFails` picks one by name, notes it and
 * lets it loose on the scene. Some strike once, while the delays stay until they are replaced or
 * cleared.
 */
import {signIn} from '@/actions/chat/testing'
import {createNavigateToInbox} from '@/constants/actions/chat'
import {SyncInboxResType} from '@/constants/protocol/chat1'
import {toUnverifiedItem} from '../../../../service/chat/inbox-items'
import type {Scene, Step} from './scene'

const longest = 3000

const faults: Readonly<Record<string, (scene: Scene) => unknown>> = {
  'a lost connection': ({service}) => service.drop(),
  'a lost connection that goes unnoticed at first': ({line, service, upTo}) => {
    // For up to two seconds calls still reach the service but nothing comes back. The step doesn't
    // wait for the timer, so other steps can fall into that time.
    line.isDeaf = true
    setTimeout(() => {
      service.drop()
      line.isDeaf = false
    }, upTo(2000))
  },
  'a page that comes late': ({service, upTo}) =>
    service.rules.hold('chat.1.local.getThreadNonblock', upTo(longest), 1),
  'a post that fails': ({service}) =>
    service.rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 1),
  'an app that ends': ({restart}) => restart(),
  'another user for a while': async ({service, tap}) => {
    // Here, the screens don't go with their user.
    await tap(createNavigateToInbox())
    await signIn(service, 'bob')
    await signIn(service, 'alice')
  },
  'an inbox that has to be read anew': ({service}) =>
    service.world.push('chat.1.NotifyChat.chatInboxSynced', {syncRes: {syncType: SyncInboxResType.clear}}),
  'news that the service had missed': ({pick, service, talks}) => {
    // Tells of the conversation as it stands now: as an inbox item if alice is a member, otherwise
    // as a removal.
    const conversation = pick(talks)?.conversation
    if (!conversation) return
    const incremental = conversation.members.has('alice')
      ? {items: [{conv: toUnverifiedItem(service.world, conversation, 'alice'), shouldUnbox: false}]}
      : {removals: [conversation.id]}
    service.world.push('chat.1.NotifyChat.chatInboxSynced', {
      syncRes: {incremental, syncType: SyncInboxResType.incremental},
    })
  },
  'slow pages': ({service, upTo}) => service.rules.delays.set('chat.1.remote.getThreadRemote', upTo(longest)),
  'a service that is busy': ({service, upTo}) =>
    service.rules.delays.set('chat.1.local.postTextNonblock', upTo(longest)),
  'slow posts': ({service, upTo}) => service.rules.delays.set('chat.1.remote.postRemote', upTo(longest)),
}

export const somethingFails: Step = scene => {
  const [name, fail] = scene.pick(Object.entries(faults)) ?? []
  // Noted before it happens, so that the log names the mishap even if it throws.
  scene.note(`-- ${name}`)
  return fail?.(scene)
}
