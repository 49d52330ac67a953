/*
 * Composes the small pictures for tabs, buttons and states, nearly all through icon or the helpers
 * built for single things with a mark. Their coordinates centre on 32, 32, while mute has a frame
 * of its own. Small functions fix what a family of pictures shares, and the table at the end names
 * each member and passes in what differs, so a change to a function reaches its whole family.
 */
import {type Colour, type Drawing, flat, group, type Part, path, symbol, thing} from '../art'
import {bubble, letter} from '../mark'
import {box, circle} from '../shapes'
import {alone, disc, icon, type Mark, mark, marked, one, scene} from './parts'

/**
 * The face sits in the middle of the bubble: 18 plus half of 28 is 32, as is -2 plus half of 68.
 */
const chat = (face: string) =>
  icon(thing('chat-circle', -2, -2, 68, 'blue'), symbol(face, 18, 17, 28, 'ink', 'bold'))

/**
 * The mark gets no position here, unlike in the scenes, so it falls back on the defaults of mark.
 */
const repository = (owner: string, kind: Mark) =>
  icon(thing('notebook', -4, -4, 62, 'lilac'), symbol(owner, 20, 15, 24, 'ink'), mark(kind))

/**
 * The face comes last, or the filled circle would cover it.
 */
const coin = (...face: Drawing['parts']) =>
  icon(path(circle(32, 32, 29), {fill: 'amber'}), path(circle(32, 32, 23), {colour: 'lemon'}), ...face)

/**
 * A part of its own, which hands its pen on to the parts within. The scale applies before the
 * shift, so 32 lands at 12 + 0.62 * 32 = 31.84, close to the middle of the coin.
 */
const heads: Part = pen =>
  `<g transform="translate(12 12) scale(0.62)">${group(flat(bubble, 'ink'), flat(letter, 'amber'))(pen)}</g>`

const lock = (back: Colour) => icon(disc(32, 32, 29, back, 'lock-simple'))

/** The mute sign is wider than high and stands on the corner of an avatar. */
const mute = (rim: Colour) =>
  scene(
    26,
    21,
    flat(box(0, 0, 26, 21, 10.5), rim),
    flat(box(2, 2, 22, 17, 8.5), 'slate'),
    symbol('bell-slash', 5.5, 3, 15, 'white')
  )

/**
 * The key goes into the picture's name and the value is the symbol's name; one entry here makes
 * two pictures.
 */
const tabs = {
  chat: 'chats-circle',
  devices: 'devices',
  folders: 'folder',
  people: 'user-circle',
  settings: 'gear-six',
}

/**
 * The tabs come first, so an entry written out below would win over one of the same name. From
 * folders come 'nav-folders' in slate and 'nav-folders-selected' in royal. The return type is
 * spelled out so that the pairs count as tuples.
 */
export const tools: Record<string, Drawing> = {
  ...Object.fromEntries(
    Object.entries(tabs).flatMap(
      ([name, shape]): Array<[string, Drawing]> => [
        [`nav-${name}`, icon(symbol(shape, 0, 0, 64, 'slate'))],
        [`nav-${name}-selected`, icon(symbol(shape, 0, 0, 64, 'royal'))],
      ]
    )
  ),
  'GPG-export': marked('key', 'amber', 'export', {body: 'open'}),
  'addon-lock': lock('slate'),
  'addon-lock-active': lock('royal'),
  'addon-lock-hover': lock('azure'),
  'coin-heads': coin(heads),
  'coin-tails': coin(symbol('planet', 13, 13, 38, 'ink')),
  decrypt: one('lock-simple-open', 'lemon', {body: 'open'}),
  encrypt: one('lock-simple', 'amber', {body: 'open'}),
  'message-deletion': chat('trash'),
  'message-retention': chat('clock'),
  'pgp-key-import': marked('key', 'amber', 'receive', {body: 'open'}),
  'pgp-key-new': marked('key', 'amber', 'add', {body: 'open'}),
  play: icon(
    () => `<path d="${circle(32, 32, 31)}" fill="#000000" fill-opacity="0.55"/>`,
    symbol('play', 16, 14, 36, 'white')
  ),
  'proof-broken': alone('broken'),
  'proof-pending': alone('wait'),
  'proof-published': alone('send'),
  'proof-success': alone('success'),
  'proof-unfinished': icon(disc(32, 32, 29, 'amber', 'pencil-simple')),
  'repo-personal-add': repository('user', 'add'),
  'repo-personal-delete': repository('user', 'delete'),
  'repo-team-add': repository('users-three', 'add'),
  'repo-team-delete': repository('users-three', 'delete'),
  shh: mute('page'),
  'shh-active': mute('royal'),
  'shh-hover': mute('haze'),
  sign: one('pen-nib', 'purple'),
  skull: one('skull', 'lilac'),
  'stellar-coins-receiving': marked('coins', 'amber', 'receive'),
  'stellar-coins-sending': marked('coins', 'amber', 'send'),
  'stellar-coins-stacked': one('coins', 'amber'),
  'stellar-coins-stacked-inflation': marked('coins', 'amber', 'rise'),
  verify: one('seal-check', 'green'),
  wallet: one('wallet', 'green'),
  'wallet-add': marked('wallet', 'green', 'add'),
  'wallet-open': icon(thing('money-wavy', 8, -6, 44, 'mint'), thing('wallet', -2, 2, 66, 'green')),
  'wallet-placeholder-add': icon(disc(32, 32, 29, 'grey', 'plus')),
  'wallet-receive': marked('wallet', 'green', 'receive'),
  'wallet-remove': marked('wallet', 'green', 'remove'),
  'wallet-secret-key': icon(
    thing('wallet', -4, -5, 62, 'green'),
    thing('key', 24, 24, 38, 'amber', {body: 'open'})
  ),
  'wallet-to-wallet': marked('wallet', 'green', 'swap'),
}
