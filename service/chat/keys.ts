import {refusal} from '../error'
import type {Handlers} from '../handlers'
import type {World} from '../world'
import {reportConversation} from './activity'
import {conversationOf} from './state'

/** With a key of this user's at hand, the conversations that were waiting for one can be read again. */
export const rekeyFor = (world: World, username: string) => {
  for (const conversation of world.chat.conversations.values()) {
    if (!conversation.rekeyers?.includes(username)) continue
    conversation.rekeyers = undefined
    reportConversation(world, conversation)
  }
}

export const keys: Handlers = {
  'chat.1.local.addTeamMemberAfterReset': ({convID, username}, world, {me}) => {
    const conversation = conversationOf(world, convID, me)
    if (conversation.reset?.has(me)) throw refusal('scgeneric', 'Somebody else has to let you in.')
    if (!conversation.reset?.delete(username)) throw refusal('scnotfound', `${username} is not locked out.`)
    reportConversation(world, conversation)
  },
}
