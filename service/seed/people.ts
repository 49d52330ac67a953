/*
 * Holds the cast of the seed and turns it into the shapes that a world needs. One table of people
 * feeds both users and featuredBots, so a bot is an ordinary user as well as an entry among the
 * featured ones. Names tie the tables together: proofs, reserved, botNames and following all refer
 * to the usernames in the first column, and a misspelt name there raises no error at run time.
 */
import type {FeaturedBot} from '@/constants/protocol/calls/chat-records'
import {idOf} from '../id'
import type {User} from '../world'

/** Username, full name, place, bio. */
const people = [
  [
    'alice',
    'Alice Marlowe',
    'Lisbon',
    'Designs maps that people can read. Runs before breakfast, bakes after.',
  ],
  [
    'bob',
    'Bob Okafor',
    'Lagos',
    'Backend engineer. If it has a queue in it, I have probably broken it once.',
  ],
  [
    'carol',
    'Carol Nyström',
    'Uppsala',
    'Product at Lantern. Collects bus tickets and other small paper things.',
  ],
  ['dave', 'Dave Iyer', 'Chennai', 'Mobile developer, amateur drummer, very patient with build tools.'],
  ['erin', 'Erin Walsh', 'Galway', 'Support lead. I answer letters for a living and write more for fun.'],
  [
    'farid',
    'Farid Haddad',
    'Beirut',
    'Security, threat models, and the best lentil soup you will ever have.',
  ],
  ['grace', 'Grace Ho', 'Vancouver', 'Illustrator. Mostly birds.'],
  ['henrik', 'Henrik Lund', 'Aarhus', 'Sails in summer, repairs the boat in winter, writes Go in between.'],
  ['ines', 'Inês Carvalho', 'Porto', 'Architect of buildings, not of software.'],
  ['jun', 'Jun Takeda', 'Kyoto', 'Typefaces, tea, trains.'],
  ['kofi', 'Kofi Mensah', 'Accra', 'Data and dashboards at Lantern.'],
  ['lena', 'Lena Brandt', 'Leipzig', 'Climbs rocks, teaches physics.'],
  ['mateo', 'Mateo Ríos', 'Medellín', 'Site reliability. Asleep between incidents.'],
  ['nadia', 'Nadia Petrova', 'Sofia', 'Translator of novels nobody has heard of yet.'],
  ['nils', 'Nils Aaker', 'Bergen', 'Collects maps. 312 so far.'],
  ['oskar', 'Oskar Virtanen', 'Tampere', 'Test automation and cross-country skis.'],
  ['priya', 'Priya Raman', 'Pune', 'Engineering manager at Lantern. Plants on every flat surface.'],
  ['quinn', 'Quinn Abbott', 'Hobart', 'Writes documentation with too many commas, apparently.'],
  ['rosa', 'Rosa Galli', 'Bologna', 'Cooks for forty people on Fridays.'],
  ['samir', 'Samir Aziz', 'Rabat', 'Front end. Pixels have feelings.'],
  ['tess', 'Tess de Vries', 'Utrecht', 'Researcher: I ask people why they tapped there.'],
  ['uma', 'Uma Krishnan', 'Singapore', 'Finance at Lantern. Yes, you need a receipt.'],
  ['viktor', 'Viktor Hale', 'Edinburgh', 'Hill walker, slow reader.'],
  ['wanda', 'Wanda Nowak', 'Gdańsk', 'Cellist. Also fixes cellos.'],
  ['yusuf', 'Yusuf Demir', 'Izmir', 'Legal at Lantern. Reads the terms so that you don’t have to.'],
  ['zoe', 'Zoe Laurent', 'Lyon', 'Brings the dog to the meeting.'],
  ['pollbot', 'Poll Bot', '', 'Ask a question, count the hands. Try "!poll".'],
  ['remindbot', 'Reminder Bot', '', 'Tells you again later. Try "!remind me tomorrow".'],
  ['wavebot', 'Wave Bot', '', 'Says hello to everybody who is new here.'],
] as const

/**
 * Decides who is featured, not who is a bot: wavebot is in the table above but not here, so it is
 * a user like the others and is missing from featuredBots. The order of this list has no effect,
 * as the ranks follow the table.
 */
const botNames = ['pollbot', 'remindbot']

/** Asks to be left alone by strangers. */
const reserved = ['farid']
/**
 * Shared by all users of the seed, so a test or a developer can sign in as anybody in the table.
 */
const password = 'zarnith-dev'

/**
 * By username, then service, with the name used there as the value. It is Partial because few
 * people have an entry, which makes the type checker ask for the fallback in users.
 */
const proofs: Partial<Record<string, Record<string, string>>> = {
  alice: {github: 'alicemaps', https: 'marlowe.example'},
  bob: {github: 'bokafor', hackernews: 'bob_o'},
  carol: {github: 'cnystrom', twitter: 'carolnystrom'},
  dave: {
    dns: 'iyer.example',
    facebook: 'dave.iyer',
    github: 'daveiyer',
    hackernews: 'diyer',
    reddit: 'drummerdave',
    twitter: 'daveiyer',
  },
  priya: {github: 'priyar', reddit: 'greenpriya', twitter: 'priya_raman', facebook: 'priya.raman'},
}

/**
 * Makes new objects on each call, so a change to a user of one world does not reach the next
 * world. Proofs become pairs in the order written above: alice gets github with alicemaps, then
 * https with marlowe.example, and erin, who has none, gets an empty list. The uid is derived from
 * the username, so renaming somebody changes the text it is made from.
 */
export const users = (): User[] =>
  people.map(([username, fullName, location, bio]) => ({
    bio,
    fullName,
    isReserved: reserved.includes(username),
    location,
    password,
    proofs: Object.entries(proofs[username] ?? {}),
    uid: idOf(`user ${username}`),
    username,
  }))

/** Whom each of these people follows. */
export const following: Record<string, readonly string[]> = {
  alice: ['bob', 'carol', 'farid', 'grace', 'ines', 'jun', 'lena', 'priya', 'samir', 'tess'],
  bob: ['alice', 'carol', 'mateo', 'priya'],
  carol: ['alice', 'bob', 'dave', 'erin', 'priya', 'tess'],
  dave: ['alice', 'carol', 'oskar', 'samir'],
  grace: ['alice', 'jun'],
  ines: ['alice', 'rosa'],
  priya: ['alice', 'bob', 'carol', 'dave', 'kofi', 'mateo'],
  viktor: ['alice', 'lena'],
}

/**
 * Goes unchanged into both the extended description and its raw form, marks included.
 */
const howToUse = 'Begin a message with `!` to see what it can do. It keeps *nothing* of what it reads.'

/**
 * The index is counted after the filter, so ranks start at 0 without gaps wherever the bots stand
 * in the table. Pollbot gets rank 0 and is the one promoted, remindbot gets rank 1; moving their
 * rows would swap that. The place is skipped, and the bio serves as the description.
 */
export const featuredBots = (): FeaturedBot[] =>
  people
    .filter(([username]) => botNames.includes(username))
    .map(([botUsername, botAlias, , description], index) => ({
      botAlias,
      botUsername,
      description,
      extendedDescription: howToUse,
      extendedDescriptionRaw: howToUse,
      isPromoted: index === 0,
      ownerTeam: null,
      ownerUser: 'quinn',
      rank: index,
    }))
