/*
 * Joins the handler tables of the chat store, one per concern, into a single table keyed by action
 * type and makes one reducer of it. All the tables work on the same chat state, which starts as
 * initialState.
 */
import {makeState} from '@/constants/chat/state'
import {joinUnique} from '@/util/join-unique'
import {type Handlers, makeReducer} from '@/util/make-reducer'
import {teamBuilderReducerCreator} from '../team-building'
import {gallery, transfers} from './attachments'
import {bots} from './bots'
import {details} from './details'
import {inbox} from './inbox'
import {input} from './input'
import {messages} from './messages'
import {messagesAdd} from './messages-add'
import {metas} from './metas'
import {reactions} from './reactions'
import {inboxSearch, threadSearch} from './search'
import {thread} from './thread'

const initialState = makeState()

/**
 * The reset handler returns a whole new state instead of changing the draft. Only staticConfig is
 * carried over from the draft.
 */
export default makeReducer(
  initialState,
  joinUnique<Handlers<typeof initialState>>(
    {'common:resetStore': draft => ({...initialState, staticConfig: draft.staticConfig})},
    bots,
    details,
    gallery,
    inbox,
    inboxSearch,
    input,
    messages,
    messagesAdd,
    metas,
    reactions,
    teamBuilderReducerCreator('chat2'),
    thread,
    threadSearch,
    transfers
  )
)
