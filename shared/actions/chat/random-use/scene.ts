import {openChat} from '@/actions/chat/testing'
import {getOpenThread} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {TLFIdentifyBehavior} from '@/constants/protocol/zarnith1'
import type {Action} from '@/util/action'
import {chanceOf} from '../../../../service/chat/chance'
import {channelOf} from '../../../../service/chat/conversations'
import {type Conversation, isVisible} from '../../../../service/chat/state'
import {teamNamed} from '../../../../service/teams/state'

interface Talk {
  conversation: Conversation
  /** Who writes there besides alice; the first leads the team. */
  people: ReadonlyArray<string>
}

/** The client of alice, and what a run does with it, which the seed alone decides. */
export const setScene = async (seed: number) => {
  let client = await openChat()
  const {service, talkWith} = client
  const channel = (team: string, name: string) => {
    const found = teamNamed(service.world, team)
    const conversation = found && channelOf(found, name)
    if (!conversation) throw new Error(`No ${team}#${name}`)
    return conversation
  }
  const talks: ReadonlyArray<Talk> = [
    {conversation: talkWith('bob'), people: ['bob']},
    {conversation: talkWith('kofi'), people: ['kofi']},
    {conversation: channel('bookclub', 'general'), people: ['nadia', 'grace']},
    {conversation: channel('lantern', 'random'), people: ['priya', 'zoe']},
  ]

  const chance = chanceOf(`run ${seed}`)
  const upTo = (count: number) => Math.floor(chance() * count)
  const pick = <Item>(items: ReadonlyArray<Item>) => items[upTo(items.length)]
  const steps: Array<string> = []
  const sent: Array<string> = []
  const withdrawn = new Set<string>()
  let texts = 0
  const scene = {
    ...client,
    /** Calls of chat on somebody else's phone. What may not be done there is refused, as it would be. */
    does: async (who: string, {conversation}: Talk, method: string, params: object) => {
      steps.push(`${who}: ${method} ${conversation.id.slice(0, 4)} ${JSON.stringify(params)}`)
      const convID = keyToConversationID(conversation.id)
      const place = {convID, conversationID: convID, identifyBehavior: TLFIdentifyBehavior.chatGui}
      await service.act(who, `chat.1.local.${method}`, {...place, ...params}).catch(() => {})
    },
    /** One of the last messages that the thread on view shows. */
    message: () => {
      const open = getOpenThread() ?? ''
      const ordinal = pick(client.chat().messageOrdinals.get(open)?.slice(-8) ?? [])
      return ordinal === undefined ? undefined : client.chat().messageMap.get(open)?.get(ordinal)
    },
    /** One of the last messages of a conversation, maybe of one person's. */
    messageOf: ({conversation}: Talk, who?: string) =>
      pick(conversation.messages.slice(-12).filter(sent => isVisible(sent) && (!who || sent.sender === who))),
    note: (step: string) => steps.push(step),
    pick,
    /** The app ends, whatever it was doing, and starts again. */
    restart: async (): Promise<void> => {
      client.line.switchOff()
      client = await openChat({service})
      Object.assign(scene, client)
    },
    /** The texts that alice has sent. */
    sent,
    /** All that has been done, to be read when a run fails. */
    steps,
    talks,
    tap: (...actions: ReadonlyArray<Action & {payload?: unknown}>) => {
      for (const {payload, type} of actions) steps.push(`alice: ${type} ${JSON.stringify(payload)}`)
      return client.go(...actions)
    },
    upTo,
    /** The texts that she has deleted before they were sent. */
    withdrawn,
    words: () => `${pick(['tide', 'harbour', 'soup', 'lantern'])} ${++texts}`,
  }
  return scene
}

export type Scene = Awaited<ReturnType<typeof setScene>>
export type Step = (scene: Scene) => unknown
