/*
 * Seeds a team with four channels and a history made largely of system messages: the team's
 * founding, people added, a pin, git pushes, a retention policy. seedTideClub makes the team and
 * its members first, then the channels, and seedGeneral and seedGauges write the two long
 * histories from the oldest message to the newest. The messages only tell of events, so the state
 * they speak of, such as roles, pin and retention, is set separately and has to agree with them.
 */
import {
  ConversationMembersType,
  JourneycardType,
  MessageSystemType,
  MessageType,
  RetentionPolicyType,
} from '@/constants/protocol/chat1/enums'
import {GitPushType, TeamRole} from '@/constants/protocol/zarnith1/enums'
import {createConversation} from '../chat/conversations'
import {type Conversation, viewOf} from '../chat/state'
import {idOf} from '../id'
import {makeTeam} from '../teams/state'
import type {World} from '../world'
import {daysAgo, scriptOf} from './script'

const team = 'tideclub'
/**
 * In seconds, so the retention of 365 days below comes to 31,536,000.
 */
const day = 24 * 60 * 60

/**
 * The roles as they stand at the end of the story. The messages in seedGeneral name roles too, so
 * change both together.
 */
const roles = {
  alice: TeamRole.admin,
  henrik: TeamRole.owner,
  jun: TeamRole.writer,
  lena: TeamRole.writer,
  oskar: TeamRole.writer,
  remindbot: TeamRole.bot,
  wanda: TeamRole.reader,
}

const seedGeneral = (general: Conversation) => {
  const {does, last, talk, tells} = scriptOf(general)
  // No time is passed, so each of these lands a minute after the message before it.
  const add = (addee: string, role: TeamRole, bulkAdds: string[] = []) =>
    tells('henrik', {
      addedtoteam: {addee, adder: 'henrik', bulkAdds, role, team},
      systemType: MessageSystemType.addedtoteam,
    })
  // The first message needs a time of its own: without one, does would ask last() for the message
  // before, and that throws in an empty conversation.
  tells(
    'henrik',
    {createteam: {creator: 'henrik', team}, systemType: MessageSystemType.createteam},
    daysAgo(58)
  )
  add('lena', TeamRole.writer, ['lena', 'jun', 'oskar'])
  talk('@ 57d', 'henrik: The harbour’s tide table is wrong by twenty minutes, and I intend to prove it.')
  talk('@ 56d', 'lena: I have a ruler, a bucket and a class of thirty. Where do you want us?')
  tells('henrik', {changeavatar: {team, user: 'henrik'}, systemType: MessageSystemType.changeavatar})
  tells('henrik', {complexteam: {team}, systemType: MessageSystemType.complexteam}, daysAgo(54))
  // The third argument holds a notice but no time, so this still comes a minute after the message
  // above.
  tells('henrik', {systemType: MessageSystemType.newchannel}, {notice: '@henrik created the channel #gauges'})
  add('remindbot', TeamRole.bot)
  tells(
    'wanda',
    {
      inviteaddedtoteam: {adder: 'henrik', invitee: 'wanda', inviter: 'lena', role: TeamRole.reader, team},
      systemType: MessageSystemType.inviteaddedtoteam,
    },
    daysAgo(52)
  )
  talk('@ 51d', 'henrik: Readings are at six and at eighteen o’clock, from the second step of the old pier.')
  // Has to follow the talk directly, while last() is still the message about the readings.
  general.pin = {by: 'henrik', id: last().id}
  // The argument is worked out before does adds the message, so it names the pinned message and
  // not the pin itself.
  does('henrik', {messageType: MessageType.pin}, {pins: last().id})
  talk('@ 50d', 'oskar: We have numbers. What we lack is somebody who can make them look like something.')
  add('alice', TeamRole.admin)
  // The card is tied to the message that adds alice, the newest one at this point.
  viewOf(general, 'alice').cards = new Map([[JourneycardType.welcome, last().id]])
}

const seedGauges = (gauges: Conversation) => {
  const {does, last, talk, tells} = scriptOf(gauges)
  const repo = {repoID: idOf('repo tide-logger'), repoName: 'tide-logger', team}
  const commit = (message: string) => ({commitHash: idOf(message, 20), message})
  // Wanda joins here and leaves further down, which is why seedTideClub does not list her among
  // the channel's members. Alice is listed there, and her arrival comes as a later message.
  does(
    'lena',
    {join: {joiners: ['lena', 'jun', 'oskar', 'wanda']}, messageType: MessageType.join},
    daysAgo(54)
  )
  does('henrik', {messageType: MessageType.metadata, metadata: {conversationTitle: gauges.channel}})
  // Reads the headline from the conversation, so it must have been set before this function is
  // called; the helper `channel` does that.
  does('henrik', {headline: {headline: gauges.headline}, messageType: MessageType.headline})
  talk('@ 53d', 'wanda: I came for the sea and found a soldering iron. I’ll be in #swimming.')
  does('wanda', {messageType: MessageType.leave})
  tells(
    'oskar',
    {bulkaddtoconv: {usernames: ['alice']}, systemType: MessageSystemType.bulkaddtoconv},
    daysAgo(49)
  )
  viewOf(gauges, 'alice').cards = new Map([[JourneycardType.popularChannels, last().id]])
  tells('oskar', {
    gitpush: {...repo, pusher: 'oskar', pushType: GitPushType.createrepo},
    systemType: MessageSystemType.gitpush,
  })
  const commits = ['Read the float once a minute', 'Ignore gulls that sit on it', 'Keep a week of readings']
  tells(
    'oskar',
    {
      gitpush: {...repo, pusher: 'oskar', refs: [{commits: commits.map(commit), refName: 'refs/heads/main'}]},
      systemType: MessageSystemType.gitpush,
    },
    daysAgo(48)
  )
  talk(
    '@ 47d',
    'jun: So that was the spring tide on Tuesday: a gull.',
    '+ :joy: lena, oskar',
    '+ :bird: henrik'
  )
  // The lines with reactions add no messages, so this is still jun's message about the gull.
  last().isRemote = true
  // Set before the message below, which reports this same policy object.
  gauges.retention = {expire: {age: 365 * day}, typ: RetentionPolicyType.expire}
  tells('henrik', {
    changeretention: {
      isInherit: false,
      isTeam: false,
      membersType: ConversationMembersType.team,
      policy: gauges.retention,
      user: 'henrik',
    },
    systemType: MessageSystemType.changeretention,
  })
}

/** A team that alice has joined lately, with all that has happened in it since its first day. */
export const seedTideClub = (world: World) => {
  const club = makeTeam(world, team, 'We measure the sea twice a day, in case it has changed.')
  // Must run before the channels are made, because the general channel takes its members from the
  // keys of this map.
  for (const [username, role] of Object.entries(roles))
    club.members.set(username, {joined: daysAgo(50).time, role})
  // Object.assign sets the headline on the new conversation itself and returns it, so callers get
  // the very object that createConversation made.
  const channel = (name: string, headline: string, members: Iterable<string>) =>
    Object.assign(createConversation(world, members, {channel: name, team: club}), {headline})
  seedGeneral(channel('general', '', club.members.keys()))
  seedGauges(channel('gauges', 'Floats, wires and wet feet.', ['alice', 'henrik', 'jun', 'lena', 'oskar']))
  // Alice is in neither this channel nor the next, so the team has channels that she has not
  // joined.
  scriptOf(channel('swimming', 'High water only.', ['lena', 'wanda'])).talk(
    '@ 46d',
    'wanda: Eleven degrees. Lovely.'
  )
  scriptOf(channel('charts', '', ['henrik', 'jun'])).talk(
    '@ 48d',
    'jun: The curve looks like a sleeping cat.'
  )
}
