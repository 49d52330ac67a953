/*
 * Composes the wide dialog banners, most of them 460 by 96. A helper lays three pale rounded
 * shapes first and puts the given parts over them, so the order of arguments is the order from
 * back to front. Smaller helpers build groups that several banners share, such as the chain
 * between an envelope and its receivers.
 */
import {type Colour, type Drawing, flat, path, symbol, thing} from '../art'
import {box, circle} from '../shapes'
import {disc, mark, scene, sparkle} from './parts'

/**
 * Bands across the top of a dialog, shown on a coloured ground. Narrow phones cut them off on both sides, so
 * what matters stands in the middle.
 */
const band = (...parts: Drawing['parts']) =>
  scene(
    460,
    96,
    flat(`${box(-30, 60, 190, 60, 30)}${box(300, 60, 190, 60, 30)}${box(120, 76, 220, 60, 30)}`, 'veil'),
    ...parts
  )

/**
 * The chain is 84 wide and starts at 188, so its middle is at 230, the middle of the band, and
 * survives when the sides are cut off. Callers choose its colour and what stands at the right end;
 * the two sparkles come last and lie over everything else.
 */
const inviteLinks = (chain: Colour, ...end: Drawing['parts']) =>
  band(
    path('M136 56c18 14 34 14 50 -2M274 54c12 -14 26 -14 38 -2', {colour: 'white', dashed: true, width: 1.5}),
    thing('envelope-simple', 76, 22, 60, 'blue'),
    thing('link', 188, 6, 84, chain, {body: 'none'}),
    ...end,
    sparkle(166, 22, 14, 'lemon'),
    sparkle(296, 78, 12, 'lemon')
  )

/**
 * The second figure starts at 348, while the first reaches to 370, so they overlap and the later
 * one stands in front.
 */
const friends = [thing('user-circle', 310, 20, 60, 'mint'), thing('user-circle', 348, 36, 48, 'pink')]

/**
 * Offsets grow with the size, which keeps the hash centred in a bubble of any size: 0.28 plus half
 * of 0.45 is about one half. For a bubble of 62 at 114, 24 the hash is 27.9 wide and starts at
 * about 131.4, 40.7. Only the bubble is flipped, so the sign keeps its slant.
 */
const channel = (x: number, y: number, size: number, tint: Colour, flip?: boolean) => [
  thing('chat-circle', x, y, size, tint, {flip}),
  symbol('hash', x + size * 0.28, y + size * 0.27, size * 0.45, 'ink', 'bold'),
]

/**
 * Keys are subjects without the icon- prefix and without a -desktop or -mobile ending, since the
 * lookup strips those first. Where things overlap, the later one is in front. In the picture of
 * subteams the lines come before the discs, which hide their ends: the upper disc reaches down to
 * 26 + 22 = 48 and covers the stem that starts at 40, and the outer lines end at 66, inside discs
 * whose tops are at 54.
 */
export const banners: Record<string, Drawing> = {
  'illustration-emoji-add': band(
    thing('smiley-wink', 96, 30, 58, 'pink'),
    thing('smiley-sticker', 144, 14, 70, 'mint'),
    thing('smiley', 194, 4, 84, 'lemon'),
    thing('cat', 262, 14, 70, 'amber'),
    thing('ghost', 318, 30, 58, 'lilac'),
    mark('add', 266, 76, 13),
    sparkle(84, 28, 14, 'lemon'),
    sparkle(390, 26, 16, 'lemon')
  ),
  'illustration-emoji-alias': band(
    thing('smiley', 138, 8, 76, 'lemon'),
    path('M224 40h24M224 54h24', {colour: 'white', width: 2}),
    thing('tag', 252, 8, 78, 'mint'),
    sparkle(112, 34, 16, 'lemon'),
    sparkle(352, 60, 14, 'lemon')
  ),
  'illustration-invite-friends': band(
    path('M150 58c20 14 36 14 52 0M262 40c16 -12 34 -12 50 0', {colour: 'white', dashed: true, width: 1.5}),
    thing('user-circle', 80, 16, 68, 'lilac'),
    thing('paper-plane-tilt', 198, 8, 66, 'blue'),
    thing('user-circle', 310, 26, 58, 'mint'),
    thing('user-circle', 356, 36, 48, 'pink')
  ),
  'illustration-teams-channels': band(
    ...channel(114, 24, 62, 'pink'),
    ...channel(284, 22, 62, 'mint', true),
    ...channel(186, 2, 88, 'lemon'),
    sparkle(96, 24, 14, 'lemon'),
    sparkle(366, 28, 16, 'lemon')
  ),
  'illustration-teams-feature-profile': scene(
    460,
    64,
    flat(`${box(60, 34, 150, 40, 20)}${box(230, 44, 170, 40, 20)}`, 'haze'),
    thing('identification-card', 142, -6, 76, 'mint'),
    thing('users-three', 214, -2, 66, 'lilac'),
    thing('star', 276, 2, 56, 'amber'),
    sparkle(122, 20, 12),
    sparkle(346, 40, 12)
  ),
  'illustration-teams-invite-links-blue': inviteLinks('lemon', ...friends),
  'illustration-teams-invite-links-green': inviteLinks('silver', thing('clock', 314, 16, 68, 'pink')),
  'illustration-teams-invite-links-grey': inviteLinks('azure', ...friends),
  'illustration-teams-subteams': band(
    path('M230 40v14M140 66v-12h180v12', {colour: 'white', width: 1.5}),
    disc(230, 26, 22, 'royal', 'users-three'),
    disc(140, 72, 18, 'purple', 'user'),
    disc(230, 72, 18, 'orange', 'users'),
    disc(320, 72, 18, 'green', 'user')
  ),
  // Stands on the page itself.
  'illustration-teams-zen': scene(
    460,
    96,
    path(circle(230, 46, 40), {fill: 'lemon'}),
    thing('flower-lotus', 178, 10, 104, 'pink'),
    thing('plant', 118, 36, 56, 'mint', {flip: true}),
    thing('plant', 288, 36, 56, 'mint')
  ),
  'illustration-wot': band(
    path('M118 56h224', {colour: 'white', dashed: true, width: 1.5}),
    thing('user-circle', 76, 24, 64, 'lilac'),
    thing('handshake', 184, 2, 92, 'lemon'),
    thing('user-circle', 320, 24, 64, 'pink'),
    disc(128, 78, 11, 'royal', 'check'),
    disc(372, 78, 11, 'royal', 'check'),
    sparkle(166, 26, 14, 'lemon'),
    sparkle(296, 26, 14, 'lemon')
  ),
}
