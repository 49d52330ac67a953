import {
  createKeepRecording,
  createSetExplodingModeLock,
  createUnsentTextChanged,
} from '@/constants/actions/chat'
import type {Recording} from '@/constants/actions/chat/attachments'
import {type ConversationIDKey, getDraft} from '@/constants/chat'
import {shorter} from '@/constants/chat/exploding-choices'
import {inputTextByConversation, joinTexts, replaceInputText} from '@/constants/chat/input-texts'
import {logError} from '@/engine/errors'
import {getItemAsync, setItemAsync} from '@/platform/secure-store'
import type {RootState} from '@/reducers'
import {dispatchAll, listenAction} from '@/util/listener'
import {isDraftTold} from './drafts'
import {queuedConversations, queuedIn} from './queue'
import {getWritten} from './returned-texts'

interface Unsent {
  /** In seconds, if the text is to explode. */
  lifetime: number
  recordings: ReadonlyArray<Recording>
  text: string
}
type AllUnsent = ReadonlyArray<readonly [ConversationIDKey, Unsent]>

/** Of a text that has come back. The service keeps only that of the conversation, which may be longer. */
const ownLifetime = ({chat2: {explodingModeLocks, explodingModes}}: RootState, key: ConversationIDKey) => {
  const lifetime = explodingModeLocks.get(key) ?? 0
  return lifetime < (explodingModes.get(key) || Number.POSITIVE_INFINITY) ? lifetime : 0
}

/** What the service doesn't know of, and what waits in the inputs with it. */
const readUnsent = (state: RootState): AllUnsent => {
  const {recordingMap} = state.chat2
  const keys = new Set([...queuedConversations(), ...inputTextByConversation.keys(), ...recordingMap.keys()])
  return [...keys].flatMap(key => {
    const posts = queuedIn(key).filter(({isTold}) => !isTold)
    const recordings = [...posts.flatMap(({recording}) => recording ?? []), ...(recordingMap.get(key) ?? [])]
    const lifetime = posts.reduce(
      (shortest, {tried}) => shorter(shortest, tried.lifetime),
      ownLifetime(state, key)
    )
    if (posts.length + recordings.length + lifetime === 0 && isDraftTold(key)) return []
    const written = getWritten(state, key)
    return [[key, {lifetime, recordings, text: joinTexts(...posts.map(({text = ''}) => text), written)}]]
  })
}

/** Whose value on the phone is up to date, once that of their last run has been read. */
let user = ''
let kept: string | undefined
let writing = Promise.resolve()

const keep = (state: RootState) => {
  const text = JSON.stringify(readUnsent(state))
  if (kept === undefined || text === kept) return
  kept = text
  const name = nameOf(user)
  writing = writing.then(() => setItemAsync(name, text)).catch(logError)
}

const nameOf = (username: string) => `unsent.${username}`

/** What the service couldn't be told before the app ended, or its user left, stands in the input the next time. */
export const initUnsent = () => {
  const forget = () => {
    user = ''
    kept = undefined
  }
  forget()
  listenAction('common:resetStore', forget)
  listenAction(
    [
      'chat2:discardRecording',
      'chat2:keepRecording',
      'chat2:setExplodingModeLock',
      'chat2:unsentTextChanged',
      'chat2:untoldChanged',
      'chat2:updateConvExplodingModes',
    ],
    keep
  )
  listenAction('config:bootstrapStatusLoaded', async ({config: {loggedIn, username}}, _action, api) => {
    if (!loggedIn || username === user) return
    user = username
    const text = await getItemAsync(nameOf(username)).catch(logError)
    if (username !== user) return
    kept = text || '[]'
    const unsent: AllUnsent = JSON.parse(kept)
    for (const [conversationIDKey, {lifetime, recordings, text}] of unsent) {
      const written = inputTextByConversation.get(conversationIDKey) ?? ''
      const isOlder = written === getDraft(api.getState(), conversationIDKey)
      replaceInputText(conversationIDKey, joinTexts(text, isOlder ? '' : written))
      dispatchAll(api.dispatch, [
        lifetime > 0 && createSetExplodingModeLock({conversationIDKey, seconds: lifetime}),
        ...recordings.map(recording => createKeepRecording({...recording, conversationIDKey})),
        createUnsentTextChanged({conversationIDKey}),
      ])
    }
    keep(api.getState())
  })
}
