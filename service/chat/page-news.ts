import type {World} from '../world'
import {tellOfFlip} from './flips'
import {tellOfMoney} from './payments'
import type {Conversation, Message} from './state'

/** What the messages of a page don't carry themselves is pushed along with them. */
export const tellOfPage = (world: World, conversation: Conversation, page: readonly Message[]) => {
  for (const message of page) {
    tellOfFlip(world, conversation, message)
    tellOfMoney(world, conversation, message).catch(console.error)
  }
}
