/*
 * Draws each glyph of the icon font as an SVG text, which the font's maker turns into a character.
 * A name is looked up in three tables in turn: drawings made here, then logos, then outlines from
 * the icon set. The first two fix their own look, while an outline takes the weight that suits the
 * glyph's grid unless its entry asks for the filled one. Everything is placed on one common grid,
 * whatever size the glyph is meant for.
 */
import {bubble, hollowLetter} from './mark'
import {grid, readLogo, readOutline, type Weight} from './outlines'
import {burst} from './shapes'

/**
 * What each glyph of the icon font is drawn from: the name of an outline, in the weight that its grid asks
 * for unless it names another.
 */
const outlines: Record<string, string> = {
  add: 'plus',
  'add-solid': 'plus-circle/fill',
  airplane: 'airplane-tilt',
  'app-close': 'x',
  'app-maximize': 'square',
  'app-minimize': 'minus',
  'app-un-maximize': 'copy-simple',
  'arrow-down': 'caret-down',
  'arrow-full-down': 'arrow-down',
  'arrow-full-up': 'arrow-up',
  'arrow-left': 'caret-left',
  'arrow-right': 'caret-right',
  'arrow-up': 'caret-up',
  attachment: 'paperclip',
  basketball: 'basketball',
  block: 'prohibit',
  bomb: 'bomb',
  'bomb-solid': 'bomb/fill',
  bot: 'robot',
  calculate: 'math-operations',
  calculator: 'calculator',
  camera: 'camera',
  'camera-solid': 'camera/fill',
  campfire: 'campfire',
  'campfire-burning': 'campfire/fill',
  chat: 'chat-circle',
  check: 'check',
  checkbox: 'check-square',
  circle: 'circle',
  clipboard: 'clipboard-text',
  clock: 'clock',
  'clock-reversed': 'clock-counter-clockwise',
  'clock-solid': 'clock/fill',
  close: 'x',
  cloud: 'cloud',
  club: 'club/fill',
  coin: 'coin',
  'coin-flip': 'coin-vertical',
  'coin-stack': 'coins',
  collapse: 'arrows-in-simple',
  compose: 'note-pencil',
  'contact-book': 'address-book',
  'contact-card': 'identification-card',
  copy: 'copy',
  crown: 'crown',
  'crown-admin': 'crown/fill',
  'crown-owner': 'crown/fill',
  diamond: 'diamond/fill',
  'dollar-sign': 'currency-dollar',
  download: 'download-simple',
  'download-2': 'tray-arrow-down',
  edit: 'pencil-simple',
  ellipsis: 'dots-three',
  emoji: 'smiley',
  envelope: 'envelope-simple',
  'envelope-solid': 'envelope-simple/fill',
  exclamation: 'warning-circle',
  expand: 'arrows-out-simple',
  file: 'file',
  'file-solid': 'file/fill',
  film: 'video-camera',
  'film-solid': 'video-camera/fill',
  filter: 'funnel-simple',
  finder: 'app-window',
  fire: 'fire',
  flag: 'flag',
  'folder-new': 'folder-plus',
  'folder-open': 'folder-open',
  'folder-private': 'folder-lock',
  'folder-private-me': 'folder-user',
  'folder-public': 'folder',
  'folder-public-me': 'folder-star',
  forward: 'arrow-bend-up-right',
  gear: 'gear-six',
  gif: 'gif',
  hamburger: 'list',
  'hand-wave': 'hand-waving',
  hash: 'hash',
  heart: 'heart/fill',
  hide: 'eye-slash',
  hourglass: 'hourglass',
  'identity-devices': 'devices',
  'identity-pgp': 'key',
  'identity-twitter': 'twitter-logo/fill',
  'identity-website': 'globe',
  info: 'info',
  leave: 'sign-out',
  link: 'link',
  location: 'map-pin',
  lock: 'lock-simple',
  mailbox: 'mailbox',
  mention: 'at',
  mic: 'microphone',
  'mic-solid': 'microphone/fill',
  music: 'music-notes',
  'nav-2-chat': 'chats-circle',
  'nav-2-crypto': 'key',
  'nav-2-devices': 'devices',
  'nav-2-files': 'folder',
  'nav-2-fm': 'radio',
  'nav-2-git': 'git-branch',
  'nav-2-hamburger': 'list',
  'nav-2-more': 'dots-three-circle',
  'nav-2-people': 'user-circle',
  'nav-2-robot': 'robot',
  'nav-2-settings': 'gear-six',
  'nav-2-teams': 'users-three',
  'nav-2-wallets': 'wallet',
  new: 'plus-circle',
  'number-pad': 'numpad',
  'open-browser': 'arrow-square-out',
  password: 'password',
  pause: 'pause/fill',
  pawprint: 'paw-print',
  people: 'users',
  'people-solid': 'users/fill',
  person: 'user',
  'person-raisedarms': 'person-arms-spread',
  'phone-contact': 'phone-list',
  'photo-library': 'images',
  pin: 'push-pin',
  'pin-solid': 'push-pin/fill',
  play: 'play/fill',
  'proof-broken': 'x-circle/fill',
  'proof-good': 'check-circle/fill',
  'proof-pending': 'dots-three-circle/fill',
  'proof-placeholder': 'circle-dashed',
  'qr-code': 'qr-code',
  'question-mark': 'question',
  radio: 'radio',
  'radio-solid': 'radio/fill',
  reacji: 'smiley-sticker',
  refresh: 'arrows-clockwise',
  reload: 'arrow-clockwise',
  remove: 'x-circle/fill',
  reply: 'arrow-bend-up-left',
  return: 'arrow-elbow-down-left',
  root: 'tree-structure',
  search: 'magnifying-glass',
  share: 'export',
  'share-android': 'share-network',
  shh: 'bell-slash',
  skull: 'skull',
  'sort-alpha': 'sort-ascending',
  spade: 'spade/fill',
  star: 'star/fill',
  'stellar-request': 'hand-coins',
  'stellar-send': 'paper-plane-tilt',
  stop: 'stop/fill',
  success: 'check-circle/fill',
  team: 'users-three',
  'team-join': 'user-plus',
  'team-leave': 'user-minus',
  'text-code': 'code',
  thunderbolt: 'lightning',
  timer: 'timer',
  'timer-solid': 'timer/fill',
  trash: 'trash',
  typing: 'chat-circle-dots',
  unhide: 'eye',
  unlock: 'lock-simple-open',
  upload: 'upload-simple',
  'upload-2': 'tray-arrow-up',
  'user-block': 'user-minus',
  verify: 'seal-check',
  'video-library': 'film-strip',
  'wallet-transfer': 'arrows-left-right',
  warning: 'warning',
  'wave-2': 'hand-waving',
  wrenches: 'wrench',
}

/**
 * These come from another source than the outlines and are drawn on a grid of 24, so `drawGlyph`
 * enlarges them.
 */
const logos: Record<string, string> = {
  'identity-bitcoin': 'bitcoin',
  'identity-facebook': 'facebook',
  'identity-github': 'github',
  'identity-hn': 'ycombinator',
  'identity-mastodon': 'mastodon',
  'identity-reddit': 'reddit',
  'identity-stellar': 'stellar',
  'identity-zcash': 'zcash',
}

/**
 * Removes the outline's own svg tags, as several outlines can be combined inside the one that
 * `drawGlyph` writes.
 */
const outlineOf = (name: string, weight: Weight) => readOutline(name, weight).replace(/<\/?svg[^>]*>/g, '')

/**
 * The transforms work from right to left: the content is turned around its top left corner, then
 * scaled, then moved. With a turn of 90, x and y therefore name the top right corner of the
 * result. The smoke at 172 and 0.6, for example, reaches from 172 leftwards to about 18 on a grid
 * of 256.
 */
const scaled = (content: string, x: number, y: number, scale: number, turn = 0) =>
  `<g transform="translate(${x} ${y}) scale(${scale}) rotate(${turn})">${content}</g>`

/** A closed symmetric shape becomes a ring when its smaller mirror image is cut out of it. */
const ring = (data: string, centre: number, inner: number) =>
  `<path d="${data}"/><g transform="translate(128 ${centre}) scale(${-inner} ${inner}) translate(-128 ${-centre})"><path d="${data}"/></g>`

/**
 * At 0.41 the arrow's middle, 128, lands on 76 + 52.5 = 128.5 across and 88 + 52.5 = 140.5 down,
 * which is the middle of the folder's width and a little below that of its height.
 */
const folderWith = (arrow: string) =>
  outlineOf('folder-simple', 'bold') + scaled(outlineOf(arrow, 'fill'), 76, 88, 0.41)

/**
 * Symmetric about x = 128, as `ring` needs: its mirror image would otherwise not run parallel to
 * the shape.
 */
const appleBody =
  'M128 84C150 66 216 68 216 138C216 194 182 232 158 232C146 232 138 226 128 226S110 232 98 232C74 232 40 194 40 138C40 68 106 66 128 84z'
/**
 * The arch has a radius of 72 and starts at 112, so the stone reaches from 40 down to 216.
 */
const gravestone = 'M56 216V112a72 72 0 0 1 144 0V216z'

/**
 * These are functions, so an outline is read only when its glyph is drawn. A name given here wins
 * over the same name in the other tables.
 */
const ownGlyphs: Record<string, () => string> = {
  // Carets are shown very small, so they fill their grid.
  'caret-down': () => scaled(outlineOf('caret-down', 'fill'), -77, -90, 1.6),
  'caret-right': () => scaled(outlineOf('caret-right', 'fill'), -90, -77, 1.6),
  // The ring shrinks the body towards y = 156, its middle, rather than 128, so that the rim is
  // about as thick above as below. The leaf is a separate shape that starts just above it.
  apple: () => `${ring(appleBody, 156, 0.72)}<path d="M132 64C132 40 148 24 172 24C172 48 156 64 132 64z"/>`,
  boom: () => ring(burst(128, 128, 112, 72, 8), 128, 0.66),
  // The fire has gone out: logs and smoke.
  'campfire-out': () =>
    outlineOf('campfire', 'bold').replace(/(d="[^Z]*Z)[^"]*/, '$1') +
    scaled(outlineOf('tilde', 'bold'), 172, 20, 0.6, 90) +
    scaled(outlineOf('tilde', 'bold'), 234, 20, 0.6, 90),
  'folder-downloads': () => folderWith('arrow-fat-down'),
  'folder-dropdown': () => folderWith('caret-down'),
  'folder-up': () => folderWith('arrow-fat-up'),
  // The hole reaches from about 76 to 180 across and from 68 to 195 down. The cross, 98 to 158 by
  // 100 to 180, therefore stands free inside it. The last piece is the ground, wider than the
  // stone and overlapping its foot.
  rip: () =>
    `${ring(gravestone, 140, 0.72)}<path d="M116 100h24v18h18v22h-18v40h-24v-40h-18v-22h18zM28 204h200v24H28z"/>`,
  // Bubble and letter share one path, so that the letter can be a hole in the bubble instead of a
  // shape on top of it.
  zarnith: () => scaled(`<path d="${bubble}${hollowLetter}"/>`, 12, 12, 3.6),
}

/** Outlines are 1.5 pixels wide on the glyph's own grid. */
const weightOf = (gridSize: number): Weight => (gridSize === 24 ? 'regular' : 'bold')

/**
 * The name comes without its `iconfont-` prefix and has to match the keys above. The grid size
 * affects only the weight of an outline, not the size of the drawing.
 */
export const drawGlyph = (name: string, gridSize: number) => {
  const content = () => {
    const own = ownGlyphs[name]
    if (own) return own()
    const logo = logos[name]
    // 24 times 9 is 216, so the logo reaches from 20 to 236 and its middle lies at 128.
    if (logo) return scaled(`<path d="${readLogo(logo)}"/>`, 20, 20, 9)
    // `bomb/fill` gives the outline `bomb` and the weight `fill`. A plain `plus` has no weight, so
    // the grid decides: regular for 24, bold for any other size.
    const [outline = '', weight] = (outlines[name] ?? '').split('/')
    return outlineOf(outline, weight === 'fill' ? weight : weightOf(gridSize))
  }
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${grid}" height="${grid}" viewBox="0 0 ${grid} ${grid}">${content()}</svg>`
}
