/*
 * Answers questions about conversations from the store: their policy, their commands, what to call
 * them and which still need loading. Lookups by key go through `getMeta`, which gives a default
 * meta for an unknown conversation, so the code after it needs no check. Names are put together
 * from the meta and the participants, which are stored apart.
 */
import {freeze} from 'immer'
import type {ConversationCommand} from '@/constants/protocol/calls/chat-records'
import {ConversationCommandGroupsTyp} from '@/constants/protocol/chat1/enums'
import type {RootState} from '@/reducers'
import {assertionToDisplay} from '@/util/assertions'
import {memoize} from '@/util/memoize'
import {emptyList} from '../empty'
import {type ConversationIDKey, isValidConversationIDKey} from '../ids'
import {getParticipantInfo, type ParticipantInfo} from '../participants'
import {type ConversationMeta, makeConversationMeta} from './meta'

/**
 * One object stands in for all conversations without a meta, so it is frozen: a field written for
 * one of them would otherwise show up in the others.
 */
const emptyMeta = freeze(makeConversationMeta())

export const getMeta = (state: RootState, conversationIDKey: ConversationIDKey): ConversationMeta =>
  state.chat2.metaMap.get(conversationIDKey) ?? emptyMeta

export const getConversationRetentionPolicy = (state: RootState, conversationIDKey: ConversationIDKey) =>
  getMeta(state, conversationIDKey).retentionPolicy

/** The policy in force, which may be the team's. */
export const getEffectiveRetentionPolicy = ({retentionPolicy, teamRetentionPolicy}: ConversationMeta) =>
  retentionPolicy.type === 'inherit' ? teamRetentionPolicy : retentionPolicy

/** Those that are neither verified nor being verified. */
export const getConversationIDKeyMetasToLoad = (
  keys: readonly ConversationIDKey[],
  metaMap: ReadonlyMap<ConversationIDKey, ConversationMeta>
) =>
  keys.filter(key => {
    // Undefined for a key that the map lacks, which then passes the filter like 'untrusted' and
    // 'error' do.
    const trustedState = metaMap.get(key)?.trustedState
    return isValidConversationIDKey(key) && trustedState !== 'requesting' && trustedState !== 'trusted'
  })

/** The built-in commands of a conversation. */
export const getCommands = (
  state: RootState,
  conversationIDKey: ConversationIDKey
): ConversationCommand[] => {
  const {commands} = getMeta(state, conversationIDKey)
  // The meta holds only a key into the static config, which may not be there yet. The fallback is
  // one shared list, so repeated lookups give the same object.
  return (
    (commands.typ === ConversationCommandGroupsTyp.builtin &&
      state.chat2.staticConfig?.builtinCommands[commands.builtin]) ||
    emptyList
  )
}

export const getBotCommands = (
  state: RootState,
  conversationIDKey: ConversationIDKey
): ConversationCommand[] => {
  const {botCommands} = getMeta(state, conversationIDKey)
  // Only a custom group brings its own commands, and even that may come without a list.
  return (
    (botCommands.typ === ConversationCommandGroupsTyp.custom && botCommands.custom?.commands) || emptyList
  )
}

/** Whom a conversation is with: the user is left out, unless there is nobody else. */
export const getRowParticipants = memoize(({name}: ParticipantInfo, username: string) =>
  name.length === 1 ? name : name.filter(participant => participant !== username)
)

export const getConversationLabel = (
  state: RootState,
  {channelname, conversationIDKey, teamname, teamType}: ConversationMeta,
  alwaysShowChannelName: boolean
) => {
  if (teamType === 'adhoc')
    return getRowParticipants(getParticipantInfo(state, conversationIDKey), '').join(',')
  // The team 'cooks' with the channel 'general' gives 'cooks#general' if it is big or the caller
  // insists, and 'cooks' otherwise.
  return teamType === 'big' || alwaysShowChannelName ? `${teamname}#${channelname}` : teamname
}

/** What to call a conversation in a sentence: its team, or the people in it besides the user. */
export const getConversationName = (state: RootState, conversationIDKey: ConversationIDKey) => {
  const meta = getMeta(state, conversationIDKey)
  // `toMeta` fills `teamname` for teams alone, so other conversations go on to the names of their
  // participants.
  if (meta.teamname) return getConversationLabel(state, meta, false)
  return getRowParticipants(getParticipantInfo(state, conversationIDKey), state.config.username)
    .map(assertionToDisplay)
    .join(', ')
}

/** Money goes to one person at a time. */
export const shouldShowWalletsIcon = (state: RootState, conversationIDKey: ConversationIDKey) =>
  getMeta(state, conversationIDKey).teamType === 'adhoc' &&
  getParticipantInfo(state, conversationIDKey).name.filter(name => name !== state.config.username).length ===
    1
