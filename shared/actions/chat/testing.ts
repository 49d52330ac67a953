import {act} from '@testing-library/react-native'
import {signIn, startClient, wait} from '@/app/testing'
import {createMessageSend, createNavigateToThread, createUnsentTextChanged} from '@/constants/actions/chat'
import {createSwitchTab} from '@/constants/actions/route-tree'
import {type ConversationIDKey, getMessage, getMessageOrdinals, type Message} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {inputTextByConversation} from '@/constants/chat/input-texts'
import {TLFIdentifyBehavior} from '@/constants/protocol/zarnith1'
import {startNavigation} from '@/router-v2/testing'
import type {Action} from '@/util/action'
import {HiddenString} from '@/util/hidden-string'
import {between} from '../../../service/chat/conversations'
import type {Service} from '../../../service/service'

export {signIn, wait}

/** The client of alice on her chat tab, its start behind it. */
export const openChat = async (options?: {service: Service}) => {
  const client = startClient({hasScreens: true, ...options})
  const {service, store} = client
  startNavigation(store)
  await wait(2000)

  /** Dispatches all at once, as a listener does, and waits for what comes of it. */
  const go = async (...actions: ReadonlyArray<Action>) => {
    act(() => {
      for (const action of actions) store.dispatch(action)
    })
    await wait()
  }
  await go(createSwitchTab({tab: 'tabs.chatTab'}))
  return {
    ...client,
    chat: () => store.getState().chat2,
    go,
    open: (conversationIDKey: ConversationIDKey) =>
      go(createNavigateToThread({conversationIDKey, reason: 'inboxSmall'})),
    /** The service's conversation of alice with these people. */
    talkWith: (...people: ReadonlyArray<string>) => {
      const talk = between(service.world, ['alice', ...people])
      if (!talk) throw new Error(`No talk with ${people}`)
      return talk
    },
  }
}

/** The same with one of her conversations, which isn't on view yet. */
export const openChatWith = async (person: string) => {
  const client = await openChat()
  const {service, store, talkWith} = client
  const talk = talkWith(person)
  const {id, messages} = talk
  const conversationID = keyToConversationID(id)
  /** Makes a call of chat on the phone of one of the two. */
  const does = async (who: string, method: string, params: object) => {
    const post = {clientPrev: 0, identifyBehavior: TLFIdentifyBehavior.chatGui, tlfName: '', tlfPublic: false}
    await service.act(who, `chat.1.local.${method}`, {...post, conversationID, ...params})
    await wait()
  }
  return {
    ...client,
    conversationID,
    does,
    id,
    message: (ordinal: number) => getMessage(store.getState(), id, ordinal),
    /** The service's. */
    messages,
    ordinals: () => getMessageOrdinals(store.getState(), id),
    says: (who: string, body: string) => does(who, 'postTextNonblock', {body}),
    talk,
  }
}

/** The client of alice with the thread of a conversation on view. */
export const openTalk = async (...people: ReadonlyArray<string>) => {
  const client = await openChat()
  const {chat, go, service} = client
  const {id: conversationIDKey, messages, views} = client.talkWith(...people)
  await client.open(conversationIDKey)
  return {
    ...client,
    conversationIDKey,
    /** What the thread says of a failure. */
    error: () => chat().commandStatusMap.get(conversationIDKey)?.displayText,
    /** The next call of the method finds no network. */
    fail: (method: string) => service.rules.fail(method, 'scapinetworkerror', 'No network', 1),
    /** The last message in the thread, which is to be of this type. */
    last: <Type extends Message['type']>(type: Type) => {
      const ordinal = chat().messageOrdinals.get(conversationIDKey)?.at(-1) ?? 0
      const message = chat().messageMap.get(conversationIDKey)?.get(ordinal)
      const isWanted = (found?: Message): found is Extract<Message, {type: Type}> => found?.type === type
      if (!isWanted(message)) throw new Error(`No ${type} at ${ordinal}`)
      return message
    },
    messages,
    /** What the input is to take. */
    returned: () => chat().unsentTextMap.get(conversationIDKey)?.stringValue(),
    /** What the service keeps for the next run. */
    draft: () => views.get('alice')?.draft,
    /** The next message, as it stands in the input. */
    written: () => inputTextByConversation.get(conversationIDKey),
    send: (text: string) => go(createMessageSend({conversationIDKey, text: new HiddenString(text)})),
    /** What the input tells while the user writes. */
    write: (text: string) => {
      inputTextByConversation.set(conversationIDKey, text)
      return go(createUnsentTextChanged({conversationIDKey}))
    },
  }
}
