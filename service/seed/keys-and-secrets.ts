/*
 * Sets up states that plain talk cannot show: messages that have exploded or soon will, a member
 * who was reset, a conversation replaced by another, and members who have to rekey. The seeds open
 * their conversations with begin, which puts alice in all of them, and set the special state
 * directly on the conversation or on its last message. As last() means the newest message, such a
 * mark has to be set before anything more is said.
 */
import {
  ConversationMembersType,
  MessageSystemType,
  RetentionPolicyType,
} from '@/constants/protocol/chat1/enums'
import {createConversation} from '../chat/conversations'
import {explode, scheduleExplosion} from '../chat/exploding'
import type {World} from '../world'
import {daysAgo, scriptOf} from './script'

/**
 * In seconds, 604,800 of them, as the policy's age is written; message times are in milliseconds.
 */
const week = 7 * 24 * 60 * 60

const begin = (world: World, ...people: string[]) => {
  const conversation = createConversation(world, ['alice', ...people])
  return {conversation, ...scriptOf(conversation)}
}

const seedExploding = (world: World) => {
  const {conversation, last, talk, tells} = begin(world, 'farid', 'yusuf')
  const policy = {ephemeral: {age: week}, typ: RetentionPolicyType.ephemeral}
  conversation.retention = policy
  talk('@ 9d', 'farid: If we are going to pass door codes around, then not for ever.')
  const {impteamnative: membersType} = ConversationMembersType
  tells('farid', {
    changeretention: {isInherit: false, isTeam: false, membersType, policy, user: 'farid'},
    systemType: MessageSystemType.changeretention,
  })
  // Write one message per call and begin with its age: the deadline goes to the last message
  // alone, and without an age line readTalk would count it as sent just now.
  const says = (...lines: string[]) => {
    talk(...lines)
    // Seconds become milliseconds here. A message sent 160 hours ago has 168 - 160 = 8 hours left.
    last().explodes = {at: last().time + week * 1000}
    return last()
  }
  // Eight days old with seven to live, so its time ran out a day ago, and it is exploded at once
  // instead of being scheduled.
  explode(says('@ 8d', 'yusuf: The archive’s door is 4711 until Friday.'))
  const living = [says('@ 160h', 'alice^1: Thanks. I have only got lost in there twice.')]
  // Six of its seven days are gone, so this one goes before its time, and farid is named for it.
  explode(says('@ 6d', 'yusuf: And the safe is 19-04-77.'), 'farid')
  living.push(
    says('@ 143h', 'farid: Not the safe, Yusuf.', '+ :joy: alice', '+ :see_no_evil: yusuf'),
    says('@ 5d', 'yusuf: The door is 2580 from today. The safe I keep to myself.')
  )
  for (const message of living) scheduleExplosion(world, conversation, message)
}

const seedResets = (world: World) => {
  const lake = begin(world, 'oskar', 'zoe')
  lake.talk('@ 47d', 'oskar: I am taking all my phones out on the lake, to test the map without a network.')
  // A day after the message was sent. It has to come before zoe's line, or last() would return a
  // later message.
  lake.last().deviceRevokedAt = daysAgo(46).time
  lake.talk('@ 47d', 'zoe: All of them? And the paper key?', 'alice: Oskar?')
  lake.conversation.reset = new Set(['oskar'])

  // The newer one first: it has the id that these people's names lead to.
  const newer = begin(world, 'jun', 'quinn')
  const older = begin(world, 'jun', 'quinn')
  older.talk('@ 80d', 'quinn: Is it "gangway" or "gang-way" on the sign?', 'jun: Whichever is narrower.')
  newer.talk('@ 48d', 'quinn: New laptop, new keys, same commas.', 'alice: Welcome back!')
  // The two links mirror each other, so change them together.
  older.conversation.closed = {by: 'quinn', successor: newer.conversation}
  newer.conversation.predecessor = older.conversation
}

const seedRekeys = (world: World) => {
  const yours = begin(world, 'henrik', 'uma')
  yours.talk('@ 52d', 'uma: A boat is not office furniture, Henrik.', 'henrik: It has a desk.')
  // Here alice herself is on the list; in the next conversation it is the two others, and she is
  // not.
  yours.conversation.rekeyers = ['alice']
  const theirs = begin(world, 'nadia', 'wanda')
  theirs.talk('@ 55d', 'wanda: Rehearsal is at seven.')
  theirs.conversation.rekeyers = ['nadia', 'wanda']
}

const seedResolved = (world: World) => {
  const {talk, tells} = begin(world, 'erin', 'tess')
  talk('@ 50d', 'alice: Erin, I only had your e-mail address. You will find this once you have confirmed it.')
  tells('alice', {
    sbsresolve: {assertionService: 'email', assertionUsername: 'erin@lantern.example', prover: 'erin'},
    systemType: MessageSystemType.sbsresolve,
  })
  talk('@ 49d', 'erin: Found it!')
}

/** Conversations whose messages explode, and those that have had trouble with somebody's keys. */
export const seedKeysAndSecrets = (world: World) => {
  for (const seed of [seedExploding, seedResets, seedRekeys, seedResolved]) seed(world)
}
