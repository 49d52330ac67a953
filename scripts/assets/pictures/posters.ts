/*
 * Draws the large illustrations: cards for the release notes, ringed backgrounds for adding a
 * device, pictures for security and notifications, and the layers of the Mars rover. A release
 * card is 280 by 140 with a rounded ground and two pale shapes, over which the given parts are
 * laid from back to front. The others set their own size, and not every release picture uses the
 * card: the pony is a scene of just 24 by 24.
 */
import {type Colour, type Drawing, flat, path, symbol, thing} from '../art'
import {box, circle} from '../shapes'
import {disc, ground, scene, sparkle} from './parts'

/** Pictures of the release notes stand on a card of their own colour. */
const poster = (back: Colour, ...parts: Drawing['parts']) =>
  scene(
    280,
    140,
    flat(box(0, 0, 280, 140, 8), back),
    flat(`${box(16, 96, 130, 30, 15)}${box(150, 84, 114, 30, 15)}`, 'veil'),
    ...parts
  )

/**
 * Circles go from the largest to the smallest, each over the one before, and the outermost spans 5
 * to 455 of the 460. Coordinates of the symbols are upper left corners, so the key at 46, 150 has
 * its centre at 68, 172. All six centres are about 160 or more from the middle, which leaves the
 * innermost circle of radius 90 empty. The rows mix text and numbers, so their types are a union;
 * String and Number narrow them without changing a value. Only the symbols take the tint.
 */
const rings = (tint: Colour): Drawing =>
  scene(
    460,
    460,
    ...[225, 180, 135, 90].map(radius => flat(circle(230, 230, radius), 'veil')),
    ...[
      ['key', 46, 150],
      ['lock-simple', 380, 140],
      ['device-mobile', 90, 330],
      ['shield-check', 340, 330],
      ['qr-code', 118, 76],
      ['fingerprint', 300, 66],
    ].map(([name, x, y]) => symbol(String(name), Number(x), Number(y), 44, tint))
  )

/**
 * Positions are tied to one another, so move related parts together. The dark mode divider and the
 * user switching disc stand at 140, the middle of the card. In the audio message each bar is
 * centred on 70, as its bubble is: one starts at 50 and is 40 long, another starts at 64 and is 12
 * long. The rover's background and foreground are both 600 wide, and the steps of their curves add
 * up to that width (190 + 190 + 220 in front), so the ground reaches the right edge without a gap.
 */
export const posters: Record<string, Drawing> = {
  'illustration-bg-provisioning-blue': rings('blue'),
  'illustration-bg-provisioning-green': rings('mint'),
  'illustration-security-preferences': scene(
    240,
    140,
    ground([20, 84, 200, 44], [56, 40, 128, 50]),
    thing('sliders', 14, 34, 84, 'amber', {body: 'none'}),
    thing('lock-simple', 150, 40, 76, 'pink', {body: 'open'}),
    thing('shield-check', 64, 8, 116, 'green'),
    sparkle(52, 24, 18)
  ),
  'illustration-turn-on-notifications': scene(
    240,
    140,
    ground([20, 84, 200, 44], [56, 40, 128, 50]),
    thing('device-mobile', 36, 8, 124, 'blue'),
    thing('bell-ringing', 106, 22, 96, 'amber'),
    disc(184, 38, 14, 'red', 'number-one'),
    sparkle(42, 34, 18)
  ),
  'release-4.7.0-dark-mode': poster(
    'royal',
    thing('moon-stars', 16, 14, 104, 'lemon'),
    path('M140 24v92', {colour: 'white', dashed: true, width: 1.5}),
    thing('sun', 158, 14, 104, 'amber')
  ),
  'release-4.7.0-fast-user-switching': poster(
    'mint',
    thing('user-circle', 30, 26, 90, 'lilac'),
    thing('user-circle', 160, 26, 90, 'pink'),
    disc(140, 70, 22, 'royal', 'arrows-left-right')
  ),
  'release-4.7.0-pinned-messages': poster(
    'lilac',
    path(box(44, 34, 176, 34, 10), {fill: 'white'}),
    path('M60 51h92', {colour: 'blue', width: 2}),
    path(box(60, 80, 176, 34, 10), {fill: 'white'}),
    path('M76 97h120', {colour: 'blue', width: 2}),
    thing('push-pin', 176, 6, 76, 'red')
  ),
  'release-4.7.0-zarnith-fm': poster(
    'amber',
    thing('radio', 76, 4, 128, 'azure'),
    thing('music-notes', 14, 22, 62, 'lemon'),
    thing('music-note', 208, 30, 54, 'pink')
  ),
  'release-4.8.0-audio-messages': poster(
    'pink',
    thing('microphone', 16, 18, 104, 'azure'),
    path(box(116, 44, 136, 52, 26), {fill: 'white'}),
    path('M140 62v16M152 54v32M164 60v20M176 50v40M188 58v24M200 64v12M212 56v28M224 64v12', {width: 1.5})
  ),
  'release-4.8.0-file-sync': poster(
    'blue',
    thing('folder', 18, 20, 104, 'azure', {base: 'white'}),
    thing('device-mobile', 164, 18, 104, 'mint'),
    disc(142, 72, 20, 'green', 'arrows-clockwise')
  ),
  'release-5.1.0-blocking': poster(
    'pink',
    thing('chat-circle-dots', 18, 20, 84, 'lemon'),
    thing('chat-circle-dots', 186, 36, 72, 'mint', {flip: true}),
    thing('shield', 82, 12, 116, 'red'),
    symbol('prohibit', 116, 42, 48, 'white', 'bold')
  ),
  'release-5.2.0-bots': poster(
    'lilac',
    thing('robot', 24, 40, 80, 'azure'),
    thing('robot', 180, 40, 80, 'pink'),
    thing('robot', 82, 10, 114, 'purple'),
    sparkle(52, 28, 18),
    sparkle(228, 24, 16)
  ),
  'release-5.2.0-crypto': poster(
    'mint',
    thing('file-text', 20, 22, 92, 'blue'),
    thing('lock-simple', 88, 16, 104, 'amber', {body: 'open'}),
    thing('seal-check', 178, 28, 86, 'green')
  ),
  'release-5.3.0-ipad': poster(
    'blue',
    path(box(70, 14, 140, 112, 10), {fill: 'white'}),
    path('M112 14v112'),
    path('M82 34h18M82 50h18M82 66h18M82 82h18', {colour: 'azure', width: 2}),
    thing('chat-circle-dots', 120, 28, 50, 'lemon'),
    thing('chat-circle-dots', 150, 66, 50, 'mint', {flip: true}),
    sparkle(42, 40, 20, 'white'),
    sparkle(238, 88, 16, 'white')
  ),
  'release-5.3.0-open-teams': poster(
    'lemon',
    thing('users-three', 34, 4, 130, 'mint'),
    thing('magnifying-glass', 138, 22, 104, 'blue')
  ),
  'release-5.4.0-emoji': poster(
    'purple',
    thing('smiley-wink', 20, 34, 76, 'pink'),
    thing('rainbow-cloud', 184, 32, 80, 'azure'),
    thing('smiley', 84, 10, 112, 'lemon'),
    sparkle(64, 24, 16, 'lemon'),
    sparkle(214, 24, 18, 'lemon')
  ),
  'release-5.4.0-pony': scene(24, 24, thing('horse', -1, -1, 26, 'pink')),
  'illustration-mars-rover': scene(
    50,
    44,
    path('M16 12v12M10 3h13v9h-13z', {fill: 'white', width: 0.7}),
    path('M6 23h38l-4 9h-30z', {fill: 'azure', width: 0.7}),
    path('M30 23l6 -11h10', {colour: 'amber', width: 0.9}),
    path(`${circle(9, 37, 5)}${circle(25, 37, 5)}${circle(41, 37, 5)}`, {fill: 'silver', width: 0.7}),
    flat(circle(18, 8, 2), 'ink')
  ),
  'illustration-mars-rover-background': scene(
    600,
    100,
    flat('M0 100V42c60 -16 96 -26 160 -12s110 10 170 -4s120 -14 180 0s60 10 90 6V100z', 'mars'),
    flat(`${circle(470, 12, 6)}${circle(120, 10, 3)}`, 'mars')
  ),
  'illustration-mars-rover-foreground': scene(
    600,
    48,
    flat('M0 48V20c70 -14 130 -10 190 0s120 10 190 -2s150 -14 220 4V48z', 'mars'),
    flat('M60 30a22 5 0 1 0 44 0a22 5 0 1 0 -44 0zM270 36a16 4 0 1 0 32 0a16 4 0 1 0 -32 0z', 'mars')
  ),
}
