import {createContext} from 'react'
import {type ConversationIDKey, noConversationIDKey, type Ordinal} from '@/constants/chat'

/** The conversation on view, for every piece of its thread. */
export const ConvoIDContext = createContext<ConversationIDKey>(noConversationIDKey)

/** The message on whose row a piece is drawn. */
export const OrdinalContext = createContext<Ordinal>(0)
