import {openChat} from '@/actions/chat/testing'
import {createMessageSend, createUnsentTextChanged} from '@/constants/actions/chat'
import type {Message} from '@/constants/chat'
import {HiddenString} from '@/util/hidden-string'

/** The client of alice with the thread of a conversation on view. */
export const openTalk = async (...people: ReadonlyArray<string>) => {
  const client = await openChat()
  const {chat, go, service} = client
  const {id: conversationIDKey, messages} = client.talkWith(...people)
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
    send: (text: string) => go(createMessageSend({conversationIDKey, text: new HiddenString(text)})),
    /** What the input tells while the user writes. */
    write: (text: string) => go(createUnsentTextChanged({conversationIDKey, text: new HiddenString(text)})),
  }
}
