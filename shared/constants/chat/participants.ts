import type {UIParticipant} from '@/constants/protocol/calls/chat-records'
import type {RootState} from '@/reducers'
import {emptyList, emptyMap} from './empty'
import type {ConversationIDKey} from './ids'

export interface ParticipantInfo {
  all: string[]
  /** By the participant: the name in the user's phone book. */
  contactName: Map<string, string>
  /** Those that the conversation is named after. */
  name: string[]
}

export const noParticipantInfo: ParticipantInfo = {all: emptyList, contactName: emptyMap, name: emptyList}

export const uiParticipantsToParticipantInfo = (participants: readonly UIParticipant[]): ParticipantInfo => {
  const info: ParticipantInfo = {all: [], contactName: new Map(), name: []}
  for (const {assertion, contactName, inConvName} of participants) {
    info.all.push(assertion)
    if (inConvName) info.name.push(assertion)
    if (contactName) info.contactName.set(assertion, contactName)
  }
  return info
}

export const getParticipantInfo = (state: RootState, conversationIDKey: ConversationIDKey) =>
  state.chat2.participantMap.get(conversationIDKey) ?? noParticipantInfo
