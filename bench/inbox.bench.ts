/*
 * Times how 10,000 conversations get from the service's JSON into the client's form, in two
 * passes. Unverified items are parsed, converted and reduced into a new state; verified ones are
 * parsed and converted, without the reducer. The baseline of each pass is the parsing of the same
 * text alone. The second pass waits for the first, so neither disturbs the other's times.
 */
import './phone'
import {createMetasReceived} from '@/constants/actions/chat'
import {
  inboxUIItemToConversationMeta,
  unverifiedInboxUIItemToConversationMeta,
} from '@/constants/chat/metas/convert'
import type {InboxUIItem, UnverifiedInboxUIItem} from '@/constants/protocol/calls/chat-records'
import {
  ConversationBuiltinCommandTyp,
  ConversationCommandGroupsTyp,
  ConversationMemberStatus,
  ConversationMembersType,
  ConversationStatus,
  SnippetDecoration,
  TeamType,
} from '@/constants/protocol/chat1/enums'
import {TLFVisibility} from '@/constants/protocol/zarnith1/enums'
import reducer from '@/reducers/chat'
import {compare} from './compare'

/**
 * Holds the fields that both kinds of item share. Every fourth conversation, from index 0, is a
 * team's: 4 gives `team4`, 5 gives `alice,friend5`. Ids are the index in hex, padded with zeros,
 * so 255 ends in `ff`. The read position stays four below the last visible message.
 */
const common = (index: number) => ({
  commands: {
    builtin: ConversationBuiltinCommandTyp.adhoc,
    typ: ConversationCommandGroupsTyp.builtin,
  },
  convID: index.toString(16).padStart(64, '0'),
  draft: '',
  localVersion: 1,
  maxMsgID: index + 10,
  maxVisibleMsgID: index + 9,
  memberStatus: ConversationMemberStatus.active,
  membersType: index % 4 ? ConversationMembersType.impteamnative : ConversationMembersType.team,
  name: index % 4 ? `alice,friend${index}` : `team${index}`,
  notifications: {channelWide: false, settings: {0: {0: true, 1: true}, 1: {0: false, 1: true}}},
  readMsgID: index + 5,
  status: ConversationStatus.unfiled,
  teamType: index % 4 ? TeamType.none : TeamType.simple,
  time: 1_700_000_000_000 - index * 60_000,
  tlfID: index.toString(16).padStart(32, '0'),
  version: index,
  visibility: TLFVisibility.private,
})

const unverified = (index: number): UnverifiedInboxUIItem => ({
  ...common(index),
  localMetadata: {
    channelName: 'general',
    headline: '',
    headlineDecorated: '',
    snippet: 'Shall we meet at the station at nine?',
    snippetDecoration: SnippetDecoration.none,
  },
})

const verified = (index: number): InboxUIItem => ({
  ...common(index),
  botAliases: {},
  botCommands: {typ: ConversationCommandGroupsTyp.none},
  channel: 'general',
  headline: '',
  headlineDecorated: '',
  isEmpty: false,
  participants: [
    {assertion: 'alice', fullName: 'Alice Archer', inConvName: true},
    {assertion: `friend${index}`, fullName: 'A Friend', inConvName: true},
  ],
  snippet: 'Shall we meet at the station at nine?',
  snippetDecorated: 'Shall we meet at the station at nine?',
  snippetDecoration: SnippetDecoration.none,
})

/**
 * Called once for each kind, before the timing, so that building the items counts for neither
 * side.
 */
const textOf = <Item>(make: (index: number) => Item) =>
  JSON.stringify(Array.from({length: 10_000}, (_, i) => make(i)))

const measure = async () => {
  const unverifiedText = textOf(unverified)
  const parseUnverified = (): UnverifiedInboxUIItem[] => JSON.parse(unverifiedText)
  await compare({
    baseline: parseUnverified,
    limit: 3,
    name: '10,000 conversations, from the text of the service to the store',
    work: () => {
      // An item that converts to nothing becomes an empty array, which `flatMap` drops.
      const metas = parseUnverified().flatMap(item => unverifiedInboxUIItemToConversationMeta(item) ?? [])
      return reducer(undefined, createMetasReceived({metas}))
    },
  })
  const verifiedText = textOf(verified)
  const parseVerified = (): InboxUIItem[] => JSON.parse(verifiedText)
  await compare({
    baseline: parseVerified,
    limit: 3,
    name: '10,000 conversations that the service has verified',
    // Parses anew in each round, as the baseline does, so the limit bears on parsing and
    // converting together.
    work: () => parseVerified().map(item => inboxUIItemToConversationMeta(undefined, item)),
  })
}

measure()
