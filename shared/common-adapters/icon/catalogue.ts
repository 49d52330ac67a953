/**
 * Every icon of the client, written down once: glyphs of the icon font in the order of their code points,
 * and pictures as subjects with the sizes they come in. `scripts/assets` draws whatever stands here and makes
 * the table `iconMeta` of it; the client itself takes only the types from this file.
 */

const glyphRuns = [
  {
    start: 0xe900,
    names: [
      'add arrow-down arrow-full-down arrow-full-up arrow-left arrow-right arrow-up attachment bomb-solid',
      'boom camera camera-solid caret-down caret-right chat check clipboard clock-solid close compose',
      'crown-admin crown-owner dollar-sign download-2 download edit ellipsis emoji exclamation',
    ],
  },
  {
    start: 0xe91e,
    names: [
      'finder fire folder-downloads folder-dropdown folder-new folder-open folder-private',
      'folder-private-me folder-public folder-public-me folder-up gear hamburger hand-wave',
      'identity-bitcoin identity-devices identity-facebook identity-github identity-hn identity-pgp',
      'identity-reddit identity-twitter identity-website identity-zcash info zarnith leave link lock',
      'mention',
    ],
  },
  {
    start: 0xe946,
    names: ['new'],
  },
  {
    start: 0xe949,
    names: [
      'open-browser people proof-broken proof-good proof-pending proof-placeholder qr-code question-mark',
      'reacji',
    ],
  },
  {
    start: 0xe955,
    names: [
      'stellar-request refresh remove search shh star stellar-send success team-join team-leave text-code',
      'thunderbolt clock clock-reversed timer trash',
    ],
  },
  {
    start: 0xe966,
    names: ['upload-2 upload'],
  },
  {
    start: 0xe969,
    names: ['wrenches return'],
  },
  {
    start: 0xe96d,
    names: [
      'contact-card contact-book identity-stellar identity-mastodon coin coin-stack cloud circle file',
      'club diamond heart spade reload phone-contact nav-2-people nav-2-chat nav-2-files nav-2-teams',
      'nav-2-wallets nav-2-git nav-2-devices nav-2-settings nav-2-more wallet-transfer filter app-close',
      'app-maximize app-minimize hide nav-2-hamburger skull password wave-2 mailbox calculate calculator',
      'expand collapse block reply number-pad radio radio-solid app-un-maximize unhide nav-2-robot gif',
      'mic play stop root coin-flip location pause user-block rip hourglass person pin film share hash',
      'photo-library video-library warning nav-2-crypto verify unlock bot campfire-burning campfire-out',
      'envelope person-raisedarms typing pawprint apple basketball airplane music checkbox flag copy',
      'share-android',
    ],
  },
  {
    start: 0xe9c2,
    names: [
      'envelope-solid mic-solid film-solid file-solid pin-solid people-solid add-solid forward crown',
      'campfire sort-alpha team nav-2-fm',
    ],
  },
  {
    start: 0xe9d0,
    names: ['timer-solid bomb'],
  },
] as const

/** Glyphs are drawn for 16 pixels, except these. */
const glyphGrids = [
  {size: 8, names: 'caret-down caret-right'},
  {
    size: 24,
    names:
      'calculate mailbox nav-2-chat nav-2-crypto nav-2-devices nav-2-files nav-2-fm nav-2-git nav-2-hamburger ' +
      'nav-2-more nav-2-people nav-2-robot nav-2-settings nav-2-teams nav-2-wallets password skull wave-2',
  },
]

/** Pictures with a twin for the dark theme. A subject without sizes is a picture by itself. */
const twinned = {
  'addon-file-downloading': '',
  'addon-file-uploading': '',
  'addon-file-uploading-error': '',
  'addon-file-uploading-offline': '',
  'addon-lock': '16 22',
  'addon-lock-hover': '16',
  'computer-success': '32 48',
  dns: '48 64',
  'email-remove': '48 64 96',
  'empty-channels': '103-96',
  'empty-confused': '96-96',
  'empty-emoji': '126-96',
  'empty-lone-wolf': '116-96',
  'empty-people-search': '112-96',
  'empty-subteams': '164-96',
  'empty-team-small': '96',
  'empty-wot': '118-96',
  'fancy-bomb-desktop': '150-72',
  'fancy-bomb-mobile': '226-96',
  'fancy-email-sent': '144-x-48 192-x-64',
  'fancy-encrypted-computer-desktop': '150-72',
  'fancy-encrypted-computer-mobile': '226-96',
  'fancy-encrypted-phone-mobile': '226-96',
  'fancy-finder': '132-96',
  'fancy-finder-enabled': '132-96',
  'fancy-revoked-computer-desktop': '150-72',
  'fancy-revoked-computer-mobile': '226-96',
  'fancy-revoked-phone-desktop': '150-72',
  'fancy-revoked-phone-mobile': '226-96',
  'fancy-unfurl-preview-desktop': '96-96',
  'fancy-unfurl-preview-mobile': '128-128',
  'fancy-user-card-desktop': '80-99',
  'fancy-user-card-mobile': '120-149',
  file: '16 32 48 64 96',
  'file-delete': '48 64',
  'file-placeholder': '32',
  'file-tarnwrap': '32 64',
  'file-txt': '48 64',
  'file-uploading': '48 64',
  folder: '16 32 48 64',
  'folder-copy': '32 48',
  'folder-default': '96',
  'folder-move': '32 48',
  'folder-placeholder': '32',
  'folder-private': '16 32 48 64 96',
  'folder-public': '16 32 48 64 96',
  'folder-success': '48',
  'folder-team': '16 32 48 64 96',
  'follow-me': '21 28',
  following: '21 28',
  'github-logo': '16 32 48 64',
  'message-deletion': '32 48 64',
  'message-retention': '32 48 64',
  'mutual-follow': '21 28',
  'onboarding-chat': '32 48',
  'onboarding-computer': '48',
  'onboarding-email-add': '32 48',
  'onboarding-email-searchable': '48',
  'onboarding-email-verify': '32 48',
  'onboarding-folder': '32 48',
  'onboarding-follow': '32 48',
  'onboarding-git': '32 48',
  'onboarding-number-new': '32 48',
  'onboarding-number-verify': '32 48',
  'onboarding-paper-key': '32 48',
  'onboarding-phone': '32',
  'onboarding-proofs': '32 48',
  'onboarding-team': '32 48',
  'onboarding-team-avatar': '32 48',
  'onboarding-team-publicity': '32 48',
  'onboarding-user-avatar': '32 48',
  'onboarding-user-info': '32 48',
  'paper-key': '32 48 64 96',
  'paper-key-revoke': '48 64',
  'pattern-ashes-mobile': '400-80',
  'payment-pattern': '80',
  'phone-number-remove': '48 64 96',
  'phone-success': '32 48',
  'placeholder-avatar': '32 192 256 960',
  'placeholder-avatar-circular': '32 48',
  'placeholder-avatar-circular-reversed': '32 48',
  'placeholder-avatar-lighter': '192 256 960',
  'placeholder-secret-user': '16 32 48 64',
  poop: '32 48 64 96',
  'proof-pending': '',
  'proof-published': '',
  'proof-success': '',
  'proof-unfinished': '',
  'repo-personal-add': '48',
  'repo-personal-delete': '48',
  'repo-team-add': '48',
  'repo-team-delete': '48',
  shh: '19-16 26-21',
  'shh-active': '19-16',
  'shh-hover': '19-16',
  'stellar-coins-stacked-inflation': '48 64',
  'team-delete': '28',
  'team-git': '16',
  'team-leave': '28',
  'team-placeholder-avatar': '16 32 48 64 80 112 192 256 960',
  'wallet-add': '48 64',
  'wallet-placeholder-add': '32',
  'wallet-remove': '48 64',
} as const

/**
 * Pictures without a dark twin. A subject can stand in both tables if its sizes differ:
 * `follow-me` has twins at 21 and 28 but none at 32, so 32 stands here and
 * `icon-dark-follow-me-32` is no valid name. A size written in both tables would list its picture
 * twice. What follows the subject needn't be a number: the letters of `emoji-quorel` make names
 * such as `icon-emoji-quorel-a`, whose size comes from `otherSizes`.
 */
const single = {
  'GPG-export': '',
  'addon-lock-active': '16 22',
  'airdrop-logo': '16 32 48 64',
  'bitcoin-logo': '48 64',
  'coin-heads': '48-48',
  'coin-tails': '48-48',
  computer: '32 48 64 96',
  'computer-revoke': '48 64',
  decrypt: '64',
  'email-add': '48 64 96',
  'emoji-zarnith': '',
  encrypt: '64',
  'facebook-continue': '',
  'facebook-logo': '16 24 32 48 64',
  'fancy-contact-import-mobile': '72-96',
  'fancy-encrypted-phone-desktop': '150-72',
  'fancy-folder-file-inexistant-desktop': '153-94',
  'fancy-folder-file-inexistant-mobile': '188-120',
  'fancy-location-phone-desktop': '150-72',
  'fancy-location-phone-mobile': '226-96',
  'fancy-no-access-desktop': '96-94',
  'fancy-no-access-mobile': '128-125',
  'fancy-stellar-receiving-desktop': '98-86',
  'fancy-stellar-receiving-mobile': '149-129',
  'fancy-stellar-sending-desktop': '98-86',
  'fancy-stellar-sending-mobile': '149-129',
  'fancy-wavebot-hi': '96',
  film: '64',
  'follow-me': '32',
  following: '32',
  'github-logo': '24',
  'hacker-news-logo': '16 24 32 48 64',
  'illustration-attention': '64',
  'illustration-contact-restrictions': '96',
  'illustration-emoji-add': '460-96',
  'illustration-emoji-alias': '460-96',
  'illustration-encrypted': '116-96',
  'illustration-exploding-messages': '240',
  'illustration-friends': '96',
  'illustration-happy-chat': '96',
  'illustration-invite-friends': '460-96',
  'illustration-long-time': '96',
  'illustration-mars-rover': '',
  'illustration-mars-rover-background': '',
  'illustration-mars-rover-foreground': '',
  'illustration-secure': '116-96',
  'illustration-sleepy': '96',
  'illustration-stellar-payments': '200-188',
  'illustration-subteams': '380',
  'illustration-teams': '80 96 180 216',
  'illustration-teams-channels': '460-96',
  'illustration-teams-feature-profile': '460-64',
  'illustration-teams-invite-links-blue': '460-96',
  'illustration-teams-invite-links-green': '460-96',
  'illustration-teams-invite-links-grey': '460-96',
  'illustration-teams-subteams': '460-96',
  'illustration-teams-zen': '460-96',
  'illustration-welcome': '96',
  'illustration-wot': '460-96',
  'illustration-zen': '240-180',
  'invite-link': '48',
  'message-exploding': '260',
  'mutual-follow': '32',
  'nav-chat': '32 40',
  'nav-chat-selected': '32 40',
  'nav-devices': '32',
  'nav-devices-selected': '32',
  'nav-folders': '32 40',
  'nav-folders-selected': '32 40',
  'nav-people': '32 40',
  'nav-people-selected': '32 40',
  'nav-settings': '32 40',
  'nav-settings-selected': '32 40',
  'onboarding-phone': '48',
  'pgp-key': '16 24 32 48 64',
  'pgp-key-import': '48 64',
  'pgp-key-new': '48 64',
  phone: '32 48 64 96',
  'phone-number-add': '48 64 96',
  'phone-revoke': '48 64',
  'placeholder-avatar-lighter': '32',
  play: '64',
  'powered-by-giphy': '120-26',
  'proof-broken': '',
  'reddit-logo': '16 24 32 48 64',
  'search-facebook-active': '32 40',
  'search-facebook-inactive': '32 40',
  'search-github-active': '32 40',
  'search-github-inactive': '32 40',
  'search-hacker-news-active': '32 40',
  'search-hacker-news-inactive': '32 40',
  'search-reddit-active': '32 40',
  'search-reddit-inactive': '32 40',
  'search-twitter-active': '32 40',
  'search-twitter-inactive': '32 40',
  'search-zarnith-active': '32 40',
  'search-zarnith-inactive': '32 40',
  'shh-active': '26-21',
  sign: '64',
  skull: '32 48 64 96',
  'stellar-coins-receiving': '16 32 48 64',
  'stellar-coins-sending': '16 32 48 64',
  'stellar-coins-stacked': '16 32 48 64',
  'team-placeholder-avatar': '176',
  'team-sparkles': '64-40',
  'teams-add-email-list': '64',
  'teams-add-number-list': '64',
  'teams-add-phone-contacts': '64',
  'teams-add-search': '64',
  'teams-channel': '64',
  'teams-size-big': '64',
  'teams-size-small': '64',
  'teams-type-business': '64',
  'teams-type-community': '64',
  'teams-type-notsure': '64',
  'teams-type-squad': '64',
  terminal: '32 48',
  'twitter-logo': '16 24 32 48 64',
  'user-add': '32',
  verify: '64',
  wallet: '32 48 64',
  'wallet-open': '32 48 64',
  'wallet-receive': '48 64',
  'wallet-secret-key': '48 64',
  'wallet-to-wallet': '32 48',
  website: '16 24 32 48 64',
  'windows-badge': '',
  'zarnith-logo': '16 24 32 64 80 128',
  'zarnith-logo-logged-out': '64 80',
  'zarnith-wordmark': '128-48',
  'zcash-logo': '48 64',
  'emoji-quorel': 'a b c d e f g h i j k l m n o p q r s t u v w x y z',
} as const

/** Devices that stand before one of ten backgrounds, whose number comes before the size. */
const twinnedDevices = {
  'computer-revoke-background': '32 48 64',
  'computer-success-background': '32 48',
  'phone-revoke-background': '32 48 64',
  'phone-success-background': '32 48',
} as const

/**
 * Devices before a background that have no dark twin. Two subjects, ten backgrounds and four sizes
 * make 80 names, and a size added here needs ten new files.
 */
const singleDevices = {
  'computer-background': '32 48 64 96',
  'phone-background': '32 48 64 96',
} as const

/**
 * Stays one literal string because the types split it as the code does. One more number here adds
 * a picture for each size of each device in both tables.
 */
const backgrounds = '1 2 3 4 5 6 7 8 9 10'

/**
 * Full names, which get no `icon-` in front. Their beginning picks both the directory and the
 * size: `release-4.7.0-dark-mode` lies in `releases` and is 280 by 140.
 */
const large = [
  'release-4.7.0-dark-mode',
  'release-4.7.0-fast-user-switching',
  'release-4.7.0-zarnith-fm',
  'release-4.7.0-pinned-messages',
  'release-4.8.0-audio-messages',
  'release-4.8.0-file-sync',
  'release-5.1.0-blocking',
  'release-5.2.0-bots',
  'release-5.2.0-crypto',
  'release-5.3.0-ipad',
  'release-5.3.0-open-teams',
  'release-5.4.0-emoji',
  'release-5.4.0-pony',
  'illustration-bg-provisioning-blue',
  'illustration-bg-provisioning-green',
  'illustration-security-preferences',
  'illustration-turn-on-notifications',
] as const

/**
 * Splits a literal at its first space and goes on with the rest, so '16 22' becomes '16' | '22'. A
 * union is split member by member. Two spaces in a row would add an empty word, here as in
 * `words`, so the tables need single ones.
 */
type Words<Text extends string> = Text extends `${infer First} ${infer Rest}` ? First | Words<Rest> : Text
/**
 * The counterpart of `sized` among the types; the two must change together, or names would pass
 * the compiler that the lists don't have. `{'addon-lock': '16 22', 'proof-pending': ''}` gives
 * 'addon-lock-16' | 'addon-lock-22' | 'proof-pending'. The index at the end turns the mapped
 * object into a union of its values.
 */
type Sized<Subjects extends Record<string, string>> = {
  [Subject in keyof Subjects & string]: Subjects[Subject] extends ''
    ? Subject
    : `${Subject}-${Words<Subjects[Subject]>}`
}[keyof Subjects & string]
/**
 * The counterpart of `beforeBackgrounds`, with 'phone-success-background-1-32' as the first of 20
 * names for that subject. It has no case for empty sizes: such a subject would get names that end
 * in a hyphen.
 */
type BeforeBackground<Subjects extends Record<string, string>> = {
  [Subject in keyof Subjects & string]: `${Subject}-${Words<typeof backgrounds>}-${Words<Subjects[Subject]>}`
}[keyof Subjects & string]

/**
 * Names still without their beginning, because `PictureType` needs them twice, once for each
 * theme.
 */
type Twinned = Sized<typeof twinned> | BeforeBackground<typeof twinnedDevices>
type Single = Sized<typeof single> | BeforeBackground<typeof singleDevices>

/**
 * Indexing by number twice makes a union of the lines in all runs, which `Words` then takes apart.
 * This works only while `glyphRuns` is `as const`; otherwise the lines would be plain strings.
 */
type GlyphType = `iconfont-${Words<(typeof glyphRuns)[number]['names'][number]>}`
/**
 * Only twinned names get an `icon-dark-` form, so asking for the dark twin of a single picture
 * fails to compile.
 */
type PictureType = `icon-${Twinned | Single}` | `icon-dark-${Twinned}` | (typeof large)[number]
/**
 * Exists for the compiler alone. A name put together from plain strings at run time needs a check
 * such as `isValidIconType` before it can count as one.
 */
export type IconType = GlyphType | PictureType

/**
 * An empty text gives one empty word, not an empty list, which is why `sized` looks for empty
 * sizes before it splits.
 */
const words = (text: string) => text.split(' ')

/**
 * Turns `{folder: '16 32'}` into `folder-16` and `folder-32`, in the order of the table. A subject
 * with empty sizes comes back as it is, and `flatMap` takes the bare string as well as a list.
 */
const sized = (subjects: Record<string, string>) =>
  Object.entries(subjects).flatMap(([subject, sizes]) =>
    sizes ? words(sizes).map(size => `${subject}-${size}`) : subject
  )

/**
 * The background varies more slowly than the size: `phone-success-background-1-32`, then `-1-48`,
 * then `-2-32`. The number before the size is what `sizeEnding` has to tell from a width.
 */
const beforeBackgrounds = (subjects: Record<string, string>) =>
  Object.entries(subjects).flatMap(([subject, sizes]) =>
    words(backgrounds).flatMap(background => words(sizes).map(size => `${subject}-${background}-${size}`))
  )

/**
 * Keyed by the bare name, without `iconfont-`, as `glyphs` looks it up before adding that. A name
 * that isn't here falls back to 16.
 */
const grids = new Map(glyphGrids.flatMap(({size, names}) => words(names).map(name => [name, size])))

/**
 * The lines of a run are joined before counting, so a line break doesn't restart the index, but a
 * name put in or taken out shifts the code points of all that follow it in the run. `close` is the
 * nineteenth name of the first run: 0xe900 + 18 = 0xe912. That run has 29 names and ends at
 * 0xe91c; two more would reach 0xe91e, where the next run starts.
 */
export const glyphs = glyphRuns.flatMap(({start, names}) =>
  names.flatMap(words).map((name, index) => ({
    charCode: start + index,
    gridSize: grids.get(name) ?? 16,
    name: `iconfont-${name}`,
  }))
)

/**
 * Pairs the names for both themes, such as `icon-folder-16` with `icon-dark-folder-16`. Both need
 * a file of their own, since the catalogue's test looks for each.
 */
export const picturesWithTwin = [...sized(twinned), ...beforeBackgrounds(twinnedDevices)].map(name => ({
  dark: `icon-dark-${name}`,
  name: `icon-${name}`,
}))

/**
 * The names in `large` are added after the prefixing because they are complete already.
 */
export const otherPictures = [
  ...[...sized(single), ...beforeBackgrounds(singleDevices)].map(name => `icon-${name}`),
  ...large,
]

/** Sizes of the pictures that carry none in their names, found by how the names begin. */
const otherSizes: ReadonlyArray<readonly [beginning: string, width: number, height: number]> = [
  ['icon-GPG', 48, 48],
  ['icon-addon', 16, 16],
  ['icon-emoji', 32, 32],
  ['icon-facebook', 240, 40],
  ['icon-illustration-mars-rover-background', 600, 100],
  ['icon-illustration-mars-rover-foreground', 600, 48],
  ['icon-illustration-mars-rover', 50, 44],
  ['icon-proof', 28, 28],
  ['icon-windows', 16, 16],
  ['illustration-bg', 460, 460],
  ['illustration', 240, 140],
  ['release-5.4.0-pony', 24, 24],
  ['release', 280, 140],
]

/**
 * Reads one number or two at the end of a name: `-16`, `-150-72` or `-144-x-48`. The lookbehind
 * keeps a background's number from being taken for a width: in
 * `icon-phone-success-background-10-48` the match can't start at `-10`, so it starts at `-48` and
 * the picture is 48 by 48 instead of 10 by 48.
 */
const sizeEnding = /(?<!-background)-(\d+)(?:-x)?(?:-(\d+))?$/

/**
 * Takes the size from the name if it ends in one, and otherwise from `otherSizes`.
 * `describePicture` passes a dark name in its light form, so both twins get the same subject and
 * size, and the table needs no dark beginnings.
 */
const pictureSize = (subject: string) => {
  // A single number stands for a square: `-16` leaves the second group undefined and the height
  // takes over the width. Without a match all three are undefined.
  const [ending, width, height = width] = subject.match(sizeEnding) ?? []
  // A match has at least a hyphen and a digit, so the slice cuts off something: `icon-folder-16`
  // leaves `icon-folder`. With an empty ending, `slice(0, -0)` would return an empty subject.
  if (ending) return {height: Number(height), subject: subject.slice(0, -ending.length), width: Number(width)}
  // The first beginning that fits wins, so a longer one has to stand before a shorter one it
  // starts with: `release-5.4.0-pony` before `release`, or the pony would be 280 by 140 instead of
  // 24 by 24. A name that fits none gets 0 by 0, which the catalogue's test reports as missing.
  const [, otherWidth = 0, otherHeight = 0] =
    otherSizes.find(([beginning]) => subject.startsWith(beginning)) ?? []
  // Nothing is cut off here: the whole name is the subject, apart from the dark mark removed
  // earlier.
  return {height: otherHeight, subject, width: otherWidth}
}

/** What a picture shows, how big it is in points, and where its file lies. */
export const describePicture = (name: string) => ({
  ...pictureSize(name.replace('icon-dark-', 'icon-')),
  extension: name === 'icon-message-exploding-260' ? 'gif' : 'png',
  imagesDir: name.startsWith('release')
    ? 'releases'
    : name.startsWith('illustration')
      ? 'illustrations'
      : 'icons',
})
