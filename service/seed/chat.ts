/*
 * Fills a world with conversations, from text files and from generated lines. Each seed turns its
 * source into lines with an age, makes a conversation and hands both to fill, which writes the
 * messages and the read mark. Teams need their members before their channels are made, since a
 * channel takes the members of that moment. seedLargeInbox makes a long thread and then groups, up
 * to 10,000 conversations, and first reads what is there in order not to make a group twice.
 */
import {MessageType} from '@/constants/protocol/chat1/enums'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {day, minute} from '@/util/time-units'
import {attachment} from '../chat/attachments'
import {createConversation, offerToBlock} from '../chat/conversations'
import {type Conversation, type Message, viewOf} from '../chat/state'
import {makeTeam} from '../teams/state'
import type {World} from '../world'
import {birdsong, readFile, readPicture} from './files'
import {bringToLife} from './media'
import {users} from './people'
import {survey} from './survey'
import {type Line, names, partsOf, readParts, readTalk} from './talks'

const me = 'alice'
/** Has written out of the blue. */
const stranger = 'nils'

/** Puts a talk into a conversation as if it had always been there. */
export const fill = (conversation: Conversation, talk: readonly Line[], unread: number) => {
  const now = Date.now()
  // Nothing is sorted, so a talk must run from the oldest line to the newest.
  for (const {age, answers, isEdited, picture, reactions, sender, text} of talk) {
    const {messages} = conversation
    // answers counts back from the new message: with four messages there and answers 2, this one
    // gets id 5 and replies to 3.
    const message: Message = {
      body: {messageType: MessageType.text, text: {body: text}},
      id: messages.length + 1,
      isEdited,
      reactions: reactions.length
        ? new Map(
            reactions.map(({emoji, users: people}) => [emoji, new Map(people.map(name => [name, now - age]))])
          )
        : undefined,
      replyTo: answers ? messages.length + 1 - answers : undefined,
      sender,
      time: now - age,
    }
    if (picture) {
      message.file = readFile(picture)
      message.body = attachment(picture, text, message.file, picture.endsWith('.m4a') ? birdsong : null)
    }
    messages.push(message)
  }
  conversation.created = (conversation.messages[0]?.time ?? now) - minute
  conversation.seeded = conversation.messages.length
  // Ids start at 1 without gaps, so a count serves as an id: ten messages with three unread put
  // the mark at 7.
  viewOf(conversation, me).read = conversation.seeded - unread
}

const seedPrivateTalks = (world: World) => {
  for (const {lines, title} of readParts('people.txt', '#')) {
    const [list, unread] = title.split('|')
    const people = names(list)
    const conversation = createConversation(world, [me, ...people])
    fill(conversation, readTalk(lines), Number(unread ?? 0))
    if (people.includes(stranger)) offerToBlock(world, conversation, stranger)
  }
}

const seedMediaTalks = (world: World) => {
  for (const {lines, title} of readParts('media.txt', '#')) {
    const conversation = createConversation(world, [me, ...names(title)])
    fill(conversation, readTalk(lines), 0)
    bringToLife(conversation)
  }
}

const seedTeams = (world: World) => {
  for (const {lines, title} of readParts('teams.txt', '=')) {
    const [name = '', description = ''] = title.split(': ')
    const roles = lines.join('\n')
    const [owner = '', ...admins] = names(roles.match(/^admins: (.+)$/m)?.[1])
    const writers = names(roles.match(/^members: (.+)$/m)?.[1])
    const team = makeTeam(world, name, description)
    const openTo = roles.match(/^open to: (reader|writer)$/m)?.[1]
    team.isOpen = !!openTo
    if (openTo === 'writer') team.joinAs = TeamRole.writer
    const join = (username: string, role: TeamRole) => team.members.set(username, {joined: Date.now(), role})
    join(owner, TeamRole.owner)
    for (const admin of admins) join(admin, TeamRole.admin)
    // A later role overwrites an earlier one, so somebody under both admins and members ends as a
    // writer.
    for (const writer of writers) join(writer, TeamRole.writer)
    for (const bot of names(roles.match(/^bots: (.+)$/m)?.[1])) join(bot, TeamRole.bot)
    for (const alias of names(roles.match(/^emoji: (.+)$/m)?.[1]))
      team.emoji.set(alias, readPicture(`${alias}.png`))
    for (const channel of partsOf(roles, '#')) {
      const [channelName = '', unread, headline = ''] = channel.title.split('|').map(part => part.trim())
      const conversation = createConversation(world, team.members.keys(), {channel: channelName, team})
      conversation.headline = headline
      fill(conversation, readTalk(channel.lines), Number(unread ?? 0))
    }
  }
}

/** A thread to scroll in: the newest message is a day old, and one comes every few hours before that. */
const seedSurvey = (world: World, people: readonly string[], length: number) => {
  const talk: Line[] = []
  for (const {sender, text} of survey()) {
    if (talk.length === length) break
    // With length 340 the first line is a day and 57,800 minutes old, about 41 days, and the last
    // a day and 170 minutes.
    const age = day + (length - talk.length) * 170 * minute
    talk.push({age, isEdited: false, reactions: [], sender, text})
  }
  fill(createConversation(world, [me, ...people]), talk, 0)
}

/** More pictures than one page of the gallery holds, a day apart, between a document and a link. */
const seedAlbum = (world: World) => {
  const pictures = ['gull', 'harbour', 'kingfisher', 'lantern', 'ferry-map']
  const line = (daysAgo: number, text: string, picture?: string): Line => ({
    age: daysAgo * day,
    isEdited: false,
    picture,
    reactions: [],
    sender: 'farid',
    text,
  })
  // Ages run from 100 days down to 41, which leaves 101 for the document before and 40 for the
  // link after.
  const album = Array.from({length: 60}, (_, index) =>
    line(100 - index, `Day ${index + 1}`, `${pictures[index % pictures.length]}.png`)
  )
  const talk = [
    line(101, 'What to look for', 'bird-count.pdf'),
    ...album,
    line(40, 'The whole route: https://example.org/coast'),
  ]
  fill(createConversation(world, [me, 'farid', 'jun']), talk, 0)
}

export const seedChat = (world: World) => {
  seedPrivateTalks(world)
  seedMediaTalks(world)
  seedSurvey(world, ['kofi'], 340)
  seedTeams(world)
  seedAlbum(world)
}

/** All groups of up to four people around alice, until there are enough. */
function* groups(others: readonly string[], size: number, from = 0): Generator<string[]> {
  // The empty group ends the recursion. Each further name is taken from behind the last one, so a,
  // b and c in twos give ab, ac and bc, and none comes twice.
  if (!size) yield []
  else
    for (let index = from; index < others.length; index++)
      for (const rest of groups(others, size - 1, index + 1)) yield [others[index] ?? '', ...rest]
}

const greetings = [
  'See you there!',
  'Thanks, that helps.',
  'Let me check and come back to you.',
  'Tomorrow is fine.',
  'Ha!',
]

export const seedLargeInbox = (world: World) => {
  // Made before taken is filled, so that the group of kofi and mateo is found there and not made
  // again.
  seedSurvey(world, ['kofi', 'mateo'], 5000)
  const others = users()
    .map(({username}) => username)
    .filter(name => name !== me && !name.endsWith('bot'))
  // Looking each group up by its id would take longer than all the rest.
  const taken = new Set(
    [...world.chat.conversations.values()].map(({members}) => others.filter(name => members.has(name)).join())
  )
  for (const size of [2, 3, 4])
    for (const group of groups(others, size)) {
      const count = world.chat.conversations.size
      // Counts all conversations, not just the groups made here. It rises by one with each group,
      // so it must start at 10,000 or less for the loop to stop here.
      if (count === 10_000) return
      // Both strings list the names in the order of others, so equal groups are equal strings.
      if (taken.has(group.join())) continue
      const text = greetings[count % greetings.length] ?? ''
      // With 300 conversations there, the new line is 2,100 minutes old, so each further group is
      // older than the one before.
      const line = {age: count * 7 * minute, isEdited: false, reactions: [], sender: group[0] ?? '', text}
      fill(createConversation(world, [me, ...group]), [line], 0)
    }
}
