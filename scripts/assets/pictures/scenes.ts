/*
 * Composes the larger pictures, each a Drawing of a width, a height and a list of parts. The
 * compose function in render.ts calls the parts in order with one pen and joins the SVG they
 * return, so a later argument covers an earlier one and the order of arguments is the order of
 * layers. Positions count in the drawing's own units, since compose scales and centres the whole
 * afterwards. Helpers such as device, window and payment hold a layout that several pictures
 * share, and arrays of parts are spread into more than one of them.
 */
import {type Colour, type Drawing, flat, path, symbol, thing} from '../art'
import {box, burst, circle} from '../shapes'
import {disc, ground, mark, scene, sparkle} from './parts'

/** A device in the middle of things, with something to say about it on either side. */
const device = (kind: 'laptop' | 'device-mobile', tint: Colour, ...around: Drawing['parts']) =>
  scene(226, 96, ground([18, 50, 190, 40], [52, 16, 130, 40]), thing(kind, 66, 1, 94, tint), ...around)

/**
 * Laid out for the 226 by 96 frame of device, whose middle is at 113. The left bubble covers 14 to
 * 54 and the right one 172 to 212, so both keep 14 from their edge; a change to one side needs its
 * mirror on the other. The dashes come first so that the bubbles are painted over them where they
 * meet.
 */
const guards = [
  path('M46 62h-26M180 62h26', {dashed: true, width: 1.5}),
  thing('chat-circle-dots', 14, 22, 40, 'mint'),
  thing('chat-circle-dots', 172, 22, 40, 'pink', {flip: true}),
]

/**
 * The lock stands last because it has to cover the device, which spans 66 to 160. With a size of
 * 44 from 92 it ends at 136, so its middle is 114, as good as that of the frame.
 */
const encrypted = [...guards, thing('lock-simple', 92, 44, 44, 'amber', {body: 'open'})]
/**
 * Map and tree flank the device, while the pin belongs on its screen: 90 to 136 across has its
 * middle at 113, and 14 to 60 down stays in the upper part of the device, which reaches from 1 to
 * 95. Wider side pieces would soon touch the device at 66 or 160.
 */
const located = [
  thing('map-trifold', 14, 40, 46, 'mint'),
  thing('tree-evergreen', 172, 36, 46, 'green'),
  thing('map-pin', 90, 14, 46, 'red'),
]
/**
 * The mark is placed by its middle, unlike a thing, which is placed by its upper left corner. At
 * 136, 70 it lies over the lower right part of the device, so it must come after the device in the
 * list, as device sees to by adding these parts last.
 */
const revoked = [
  thing('link-break', 18, 34, 42, 'blue', {body: 'none'}),
  thing('cloud-slash', 168, 30, 42, 'blue'),
  mark('revoke', 136, 70, 17),
]

/**
 * Gives back a list of parts and no Drawing, so the caller spreads it into a scene of its own and
 * may add more on top, as the enabled finder does with its mark near the corner at 112, 86. The
 * frame covers 20 to 112 across and 10 to 86 down, and the line at 26 leaves a bar 16 high with
 * the three dots at its middle, 18. What goes inside has to fit between 26 and 86: the folder, 54
 * high from 28, ends at 82. The dots can share one path because each circle starts with its own
 * absolute move.
 */
const window = (...inside: Drawing['parts']): Drawing['parts'] => [
  path(box(20, 10, 92, 76, 8), {fill: 'paper'}),
  path('M20 26h92'),
  flat(`${circle(29, 18, 2.5)}${circle(37, 18, 2.5)}${circle(45, 18, 2.5)}`, 'azure'),
  ...inside,
]

/**
 * The moving parts go between the ground and the sparkles, so a large one such as the rocket hides
 * the ground but never a sparkle. They have to suit a frame of 149 by 129, which is the same for
 * sending and receiving.
 */
const payment = (...moving: Drawing['parts']) =>
  scene(
    149,
    129,
    ground([6, 84, 137, 38], [30, 26, 90, 50]),
    ...moving,
    sparkle(22, 40, 14),
    sparkle(128, 24, 18)
  )

/**
 * The type takes any string as a key, so the compiler won't notice a misspelt name where a picture
 * is looked up. A picture of another shape than its scene leaves empty margins:
 * 'fancy-email-sent', 192 by 64, put into 96 by 96 gets the scale 0.5, is 32 high and starts 32
 * from the top. Where a colour fills part of a card, its path stays within the outline: the head
 * of 'fancy-user-card' runs from 14.5 to 105.5 with corners of 9.5, inside a box from 14 to 106
 * with corners of 10.
 */
export const scenes: Record<string, Drawing> = {
  'empty-channels': scene(
    103,
    96,
    ground([2, 56, 99, 34]),
    thing('chat-circle', 46, 2, 52, 'mint', {flip: true}),
    thing('chat-circle', 4, 16, 72, 'blue'),
    symbol('hash', 23, 35, 34, 'ink', 'bold'),
    sparkle(12, 16, 14)
  ),
  'empty-confused': scene(
    96,
    96,
    ground([4, 66, 88, 24]),
    thing('robot', 12, 20, 72, 'lilac'),
    symbol('question-mark', 4, 8, 24, 'royal', 'bold'),
    symbol('question-mark', 70, 2, 20, 'azure', 'bold')
  ),
  'empty-emoji': scene(
    126,
    96,
    ground([4, 62, 118, 28]),
    thing('smiley-wink', 2, 22, 50, 'pink'),
    thing('smiley-meh', 74, 4, 46, 'mint'),
    thing('smiley', 32, 12, 60, 'lemon'),
    thing('magnifying-glass', 60, 36, 58, 'haze', {body: 'open'})
  ),
  'empty-lone-wolf': scene(
    116,
    96,
    path(circle(72, 36, 32), {fill: 'lemon'}),
    flat('M2 92c20 -26 42 -22 58 -14s36 4 54 14z', 'blue'),
    path('M2 92c20 -26 42 -22 58 -14s36 4 54 14z', {fill: 'azure'}),
    path(
      'M30 80c0 -16 4 -26 12 -33l-3 -12l11 5c6 -6 12 -14 21 -22l4 4l-7 11l7 1l-10 10c-4 10 -4 22 4 36c-14 -5 -26 -5 -39 0z',
      {
        fill: 'paper',
      }
    ),
    flat(circle(54, 44, 1.8), 'ink'),
    sparkle(18, 20, 12),
    sparkle(34, 8, 8),
    sparkle(12, 46, 8)
  ),
  'empty-people-search': scene(
    112,
    96,
    ground([4, 60, 104, 30]),
    thing('users-three', 2, 2, 84, 'mint'),
    thing('magnifying-glass', 48, 30, 62, 'blue')
  ),
  'empty-subteams': scene(
    164,
    96,
    ground([4, 58, 156, 34]),
    path('M82 36v14M28 62v-12h108v12M82 50v12'),
    disc(82, 22, 20, 'royal', 'users-three'),
    disc(28, 72, 17, 'green', 'user'),
    disc(82, 72, 17, 'purple', 'users'),
    disc(136, 72, 17, 'orange', 'user')
  ),
  'empty-team-small': scene(
    96,
    96,
    ground([2, 62, 92, 28]),
    thing('chat-circle-dots', 46, 0, 46, 'blue', {flip: true}),
    thing('users-three', 4, 20, 76, 'mint')
  ),
  'empty-wot': scene(
    118,
    96,
    ground([4, 60, 110, 30]),
    path('M24 68L59 20L94 68z', {dashed: true, width: 1.5}),
    thing('user-circle', 38, -2, 42, 'mint'),
    thing('user-circle', 2, 48, 42, 'pink'),
    thing('user-circle', 74, 48, 42, 'lilac'),
    mark('success', 59, 52, 11)
  ),
  'fancy-bomb': scene(
    226,
    96,
    ground([18, 52, 190, 38]),
    thing('chat-circle-dots', 14, 26, 46, 'mint'),
    thing('chat-circle-dots', 166, 26, 46, 'pink', {flip: true}),
    path(burst(113, 49, 46, 30, 9), {fill: 'lemon'}),
    thing('bomb', 78, 10, 74, 'red'),
    sparkle(66, 18, 12),
    sparkle(160, 14, 14)
  ),
  'fancy-contact-import': scene(
    72,
    96,
    thing('address-book', -8, -2, 78, 'lilac'),
    thing('device-mobile', 24, 42, 54, 'blue'),
    mark('receive', 28, 76, 11)
  ),
  'fancy-email-sent': scene(
    192,
    64,
    thing('envelope-simple', 0, 2, 60, 'blue'),
    path('M66 44c18 12 40 12 58 -2', {dashed: true, width: 1.5}),
    thing('paper-plane-tilt', 126, -2, 64, 'mint')
  ),
  'fancy-encrypted-computer': device('laptop', 'blue', ...encrypted),
  'fancy-encrypted-phone': device('device-mobile', 'blue', ...encrypted),
  'fancy-finder': scene(
    132,
    96,
    ground([4, 62, 124, 28]),
    ...window(thing('folder', 40, 28, 54, 'azure', {base: 'blue'}))
  ),
  'fancy-finder-enabled': scene(
    132,
    96,
    ground([4, 62, 124, 28]),
    ...window(thing('folder', 40, 28, 54, 'azure', {base: 'blue'}), mark('success', 108, 80, 13))
  ),
  'fancy-folder-file-inexistant': scene(
    188,
    120,
    ground([8, 76, 172, 36]),
    thing('file-dashed', 12, 20, 66, 'blue'),
    thing('file-dashed', 110, 20, 66, 'blue'),
    thing('folder-open', 42, 8, 104, 'azure', {base: 'blue'}),
    symbol('question-mark', 76, 46, 36, 'ink', 'bold')
  ),
  'fancy-location-phone': device('device-mobile', 'blue', ...located),
  'fancy-no-access': scene(
    128,
    125,
    ground([4, 82, 120, 34]),
    thing('folder', 4, -2, 120, 'azure', {base: 'blue'}),
    thing('hand-palm', 34, 42, 70, 'pink')
  ),
  'fancy-revoked-computer': device('laptop', 'silver', ...revoked),
  'fancy-revoked-phone': device('device-mobile', 'silver', ...revoked),
  'fancy-stellar-receiving': payment(thing('hand-coins', 18, 18, 112, 'amber')),
  'fancy-stellar-sending': payment(
    path('M20 108c8 -10 16 -18 28 -26', {dashed: true, width: 1.5}),
    thing('rocket-launch', 34, -4, 100, 'red'),
    thing('coins', 8, 66, 54, 'amber')
  ),
  'fancy-unfurl-preview': scene(
    128,
    128,
    ground([4, 92, 120, 30]),
    path(box(14, 12, 100, 98, 10), {fill: 'paper'}),
    thing('image', 14, 2, 100, 'blue'),
    path('M26 90h62M26 100h40', {colour: 'azure', width: 1.5}),
    disc(110, 104, 15, 'royal', 'link-simple')
  ),
  'fancy-user-card': scene(
    120,
    149,
    ground([4, 112, 112, 32]),
    path(box(14, 8, 92, 128, 10), {fill: 'paper'}),
    flat('M14.500 42v-24a9.500 9.500 0 0 1 9.500 -9.500h72a9.500 9.500 0 0 1 9.500 9.500v24z', 'blue'),
    thing('user-circle', 32, 14, 56, 'mint'),
    path('M40 84h40M30 98h60M30 110h60', {colour: 'azure', width: 1.5}),
    mark('success', 78, 62, 10)
  ),
  'fancy-wavebot-hi': scene(
    96,
    96,
    thing('robot', 0, 16, 78, 'lilac'),
    thing('hand-waving', 52, 2, 44, 'lemon')
  ),
  'illustration-attention': scene(64, 64, thing('megaphone', -2, -2, 68, 'amber')),
  'illustration-contact-restrictions': scene(
    96,
    96,
    ground([2, 62, 92, 28]),
    thing('address-book', 4, 2, 84, 'lilac'),
    disc(72, 72, 16, 'red', 'prohibit')
  ),
  'illustration-encrypted': scene(
    116,
    96,
    thing('chat-circle-dots', 0, 8, 58, 'mint'),
    thing('chat-circle-dots', 58, 0, 56, 'pink', {flip: true}),
    thing('lock-simple', 28, 34, 62, 'amber', {body: 'open'})
  ),
  'illustration-exploding-messages': scene(
    240,
    240,
    ground([10, 168, 220, 56]),
    path(burst(120, 116, 108, 74, 12), {fill: 'lemon'}),
    thing('chat-circle', 42, 36, 156, 'blue'),
    thing('bomb', 70, 62, 102, 'red')
  ),
  'illustration-friends': scene(
    96,
    96,
    ground([2, 62, 92, 28]),
    thing('user-circle', 0, 28, 54, 'mint'),
    thing('user-circle', 42, 28, 54, 'pink'),
    thing('heart', 30, 0, 36, 'red')
  ),
  'illustration-happy-chat': scene(
    96,
    96,
    ground([2, 64, 92, 26]),
    thing('chat-circle', 4, 4, 86, 'lemon'),
    flat(`${circle(37, 42, 3.5)}${circle(57, 42, 3.5)}`, 'ink'),
    path('M33 54a15 12 0 0 0 28 0', {width: 1.4})
  ),
  'illustration-long-time': scene(
    96,
    96,
    ground([2, 64, 92, 26]),
    thing('hourglass-medium', 8, 4, 84, 'amber'),
    sparkle(14, 24, 12),
    sparkle(84, 50, 14)
  ),
  'illustration-secure': scene(
    116,
    96,
    thing('note', 2, 2, 56, 'lemon', {turn: -8}),
    thing('vault', 24, 4, 88, 'blue'),
    thing('key', 4, 48, 46, 'amber', {body: 'open'})
  ),
  'illustration-sleepy': scene(
    96,
    96,
    ground([2, 64, 92, 26]),
    thing('moon', 2, 8, 80, 'lemon'),
    path('M50 40h14l-14 16h14M70 20h10l-10 12h10', {colour: 'azure', width: 1.5})
  ),
  'illustration-stellar-payments': scene(
    200,
    188,
    ground([6, 128, 188, 48], [34, 50, 132, 60]),
    thing('device-mobile', 30, 12, 144, 'blue'),
    thing('rocket-launch', 50, 26, 98, 'red'),
    thing('coins', 8, 102, 76, 'amber'),
    thing('planet', 138, 22, 58, 'orange'),
    sparkle(34, 40, 20)
  ),
  'illustration-subteams': scene(
    190,
    190,
    ground([6, 130, 178, 46]),
    path('M95 70v34M38 126v-22h114v22M95 104v22', {colour: 'azure'}),
    disc(95, 46, 36, 'royal', 'users-three'),
    disc(38, 142, 26, 'green', 'user'),
    disc(95, 142, 26, 'purple', 'users'),
    disc(152, 142, 26, 'orange', 'user'),
    sparkle(32, 50, 20),
    sparkle(160, 66, 14)
  ),
  'illustration-teams': scene(
    96,
    96,
    ground([2, 66, 92, 24]),
    thing('chat-circle-dots', 0, 0, 40, 'blue'),
    thing('chat-circle-dots', 58, 2, 36, 'lemon', {flip: true}),
    thing('user-circle', 0, 42, 44, 'mint'),
    thing('user-circle', 52, 42, 44, 'pink'),
    thing('user-circle', 22, 32, 52, 'lilac')
  ),
  'illustration-welcome': scene(
    96,
    96,
    ground([2, 66, 92, 24]),
    thing('hand-waving', 10, 14, 74, 'lemon'),
    thing('confetti', 54, -2, 42, 'purple', {flip: true}),
    sparkle(14, 18, 16)
  ),
  'illustration-zen': scene(
    240,
    180,
    ground([20, 128, 200, 40]),
    path(circle(120, 74, 64), {fill: 'lemon'}),
    ground([6, 92, 90, 26], [158, 70, 76, 24]),
    thing('robot', 78, 14, 84, 'lilac'),
    thing('flower-lotus', 64, 66, 112, 'pink'),
    sparkle(36, 44, 18),
    sparkle(206, 40, 14)
  ),
}
