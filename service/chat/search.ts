/*
 * Answers a client's chat searches: inside one thread, across the whole inbox, and by conversation
 * name. The first two share one handler, which waits in `ask` for the server, then pushes its hits
 * to the caller through `tell` and closes with a done message. The name lookups don't wait and
 * return their list directly. A cancel reaches a running search only through a counter in the
 * world's chat state, which `ask` compares before and after its wait.
 */
import {keyToConversationID} from '@/constants/chat/ids'
import {TeamType} from '@/constants/protocol/chat1/enums'
import {contactsOf} from '../contacts'
import {refusal} from '../error'
import type {Caller, Handlers} from '../handlers'
import type {World} from '../world'
import {isBig, nameOf, timeOf, unreadIn} from './inbox-items'
import {textOf, toUIMessage} from './messages'
import {type Conversation, conversationOf, isVisible, type Message, peopleIn} from './state'

/**
 * Derived from the counters themselves, so `ask` can't be given a scope that has none.
 */
type Scope = keyof World['chat']['canceledSearches']

const teamType = (conversation: Conversation) => {
  if (!conversation.team) return TeamType.none
  return isBig(conversation) ? TeamType.complex : TeamType.simple
}

/** Under which name a member looks for a conversation. */
const labelOf = (conversation: Conversation, username: string) => {
  const {channel, team} = conversation
  // The channel is named only once a team has a second one, so the same conversation can change
  // its label when a channel is added.
  if (team) return team.channels.size > 1 ? `${team.name}#${channel}` : team.name
  // Among ann, bob and cy, ann sees "bob,cy". Where nobody else takes part, the join is empty and
  // her own name stands in.
  return (
    peopleIn(conversation)
      .filter(member => member !== username)
      .join(',') || username
  )
}

/** The most recent first. */
const conversationsOf = ({chat}: World, username: string) =>
  [...chat.conversations.values()]
    .filter(({members}) => members.has(username))
    .sort((a, b) => timeOf(b) - timeOf(a))

/** By everything that may stand above them. What a reset has ended is out of sight. */
const conversationsNamed = (world: World, query: string, username: string) => {
  // A blank query becomes an empty string, which is part of every label, so it lists all
  // conversations that pass the check for a successor.
  const wanted = query.trim().toLowerCase()
  const contacts = contactsOf(world, username)
  const namesOf = (person: string) => [
    world.users.get(person)?.fullName,
    ...contacts.filter(one => (one.username || one.assertion) === person).map(one => one.contactName),
  ]
  return conversationsOf(world, username).filter(conversation => {
    // One that was closed without a successor can still be found.
    if (conversation.closed?.successor) return false
    // A team's conversation is found by its label alone; full names and contact names count only
    // between people.
    const others = conversation.team ? [] : peopleIn(conversation).filter(person => person !== username)
    const names = [labelOf(conversation, username), ...others.flatMap(namesOf)]
    return names.some(name => name?.toLowerCase().includes(wanted))
  })
}

/** The newest first. */
const messagesWith = ({messages}: Conversation, query: string, limit: number) => {
  const wanted = query.toLowerCase()
  const found: Message[] = []
  // Going backwards lets the walk stop at the limit without reading the older part of a long
  // thread.
  for (let index = messages.length - 1; index >= 0 && found.length < limit; index--) {
    const message = messages[index]
    if (message && isVisible(message) && textOf(message.body).toLowerCase().includes(wanted))
      found.push(message)
  }
  return found
}

/** The user can have enough while the servers are busy. */
const ask = async (world: World, scope: Scope) => {
  // A counter needs no resetting, unlike a flag: any cancel during the wait makes the two values
  // differ, and a search that starts later reads the new one. What follows `ask` in the handler
  // runs without another wait, so a cancel can take effect only here.
  const {canceledSearches} = world.chat
  const before = canceledSearches[scope]
  await world.server('chat.1.remote.search')
  if (canceledSearches[scope] !== before) throw refusal('sccanceled', 'The search was canceled.')
}

const searchThread = (
  world: World,
  conversation: Conversation,
  query: string,
  limit: number,
  {me, tell}: Caller
) => {
  // An empty text is included in every message, so without this check an empty query would hit
  // them all.
  const found = query ? messagesWith(conversation, query, limit) : []
  for (const message of found)
    tell('chat.1.chatUi.chatSearchHit', {
      searchHit: {hitMessage: toUIMessage(world, conversation, message, me)},
    })
  tell('chat.1.chatUi.chatSearchDone', {numHits: found.length})
}

const findByName = (world: World, query: string, me: string) =>
  conversationsNamed(world, query, me)
    .slice(0, 100)
    .map(conversation => {
      const label = labelOf(conversation, me)
      // "bob,cy" gives the parts "bob" and "cy" and the name "bob, cy"; a team has no parts and
      // keeps its label.
      const parts = conversation.team ? null : label.split(',')
      return {
        convID: keyToConversationID(conversation.id),
        isTeam: !!conversation.team,
        name: parts?.join(', ') ?? label,
        parts,
        tlfName: nameOf(conversation),
      }
    })

export const search: Handlers = {
  'chat.1.local.cancelActiveInboxSearch': (_params, {chat}) => {
    chat.canceledSearches.inbox++
  },
  'chat.1.local.cancelActiveSearch': (_params, {chat}) => {
    chat.canceledSearches.thread++
  },
  'chat.1.local.forwardMessageConvSearch': ({term}, world, {me}) => findByName(world, term, me),
  'chat.1.local.simpleSearchInboxConvNames': ({query}, world, {me}) => findByName(world, query, me),
  'chat.1.local.searchInbox': async ({opts, query}, world, caller) => {
    const {me, tell} = caller
    // Sent before the wait, for a thread search too, so a canceled search has a start but no done
    // message.
    tell('chat.1.chatUi.chatSearchInboxStart', undefined)
    if (opts.convID) {
      await ask(world, 'thread')
      return searchThread(world, conversationOf(world, opts.convID, me), query, opts.maxHits, caller)
    }
    await ask(world, 'inbox')
    const wanted = query.toLowerCase()
    const own = conversationsOf(world, me)
    // Without a query the unread conversations take the place of matches, and `unreadMatches`
    // tells the client so.
    const named = wanted
      ? conversationsNamed(world, query, me)
      : own.filter(conversation => unreadIn(conversation, me).unread)
    tell('chat.1.chatUi.chatSearchConvHits', {
      hits: {
        hits: named.slice(0, opts.maxNameConvs).map(conversation => ({
          convID: conversation.id,
          name: labelOf(conversation, me),
          teamType: teamType(conversation),
        })),
        unreadMatches: !wanted,
      },
    })
    const teams = [...world.teams.values()].filter(({isOpen, name}) => isOpen && name.includes(wanted))
    tell('chat.1.chatUi.chatSearchTeamHits', {
      hits: {
        hits: teams.slice(0, opts.maxTeams).map(({description, members, name}) => ({
          description,
          inTeam: members.has(me),
          memberCount: members.size,
          name,
        })),
        suggestedMatches: !wanted,
      },
    })
    const bots = world.bots.filter(({botAlias, botUsername}) =>
      `${botUsername} ${botAlias}`.toLowerCase().includes(wanted)
    )
    tell('chat.1.chatUi.chatSearchBotHits', {
      hits: {hits: bots.slice(0, opts.maxBots), suggestedMatches: !wanted},
    })
    let numConvs = 0
    let numHits = 0
    // An empty query skips the messages, which leaves both totals at 0.
    for (const conversation of wanted ? own : []) {
      const found = messagesWith(conversation, query, opts.maxHits)
      const [newest] = found
      if (!newest) continue
      // Each conversation adds at most `maxHits`, so the total counts the hits sent, not all that
      // exist.
      numHits += found.length
      tell('chat.1.chatUi.chatSearchInboxHit', {
        searchHit: {
          convID: keyToConversationID(conversation.id),
          convName: labelOf(conversation, me),
          hits: found.map(message => ({hitMessage: toUIMessage(world, conversation, message, me)})),
          query,
          teamType: teamType(conversation),
          time: newest.time,
        },
      })
      if (++numConvs >= opts.maxConvsHit) break
    }
    tell('chat.1.chatUi.chatSearchIndexStatus', {status: {percentIndexed: 100}})
    tell('chat.1.chatUi.chatSearchInboxDone', {res: {numConvs, numHits}})
  },
}
