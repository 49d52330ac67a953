/*
 * Draws people, teams and the steps of getting started. Avatars without a picture are built here
 * from a ground, a head and shoulders, in a square and a round form; nearly everything else is a
 * thing from the shared helpers, alone or with a corner mark that names the action. Colours are
 * passed as names, and the pen settles them when the picture is drawn.
 */
import {type Colour, type Drawing, flat, path, symbol, thing} from '../art'
import {box, circle} from '../shapes'
import {alone, disc, icon, marked, one, scene} from './parts'

/** Faces fill their frame to the edge, because avatars are cut to shape where they are shown. */
const portrait = (back: Colour, front: Colour, frame = box(0, 0, 64, 64)) =>
  icon(flat(frame, back), flat(circle(32, 26, 11.5), front), flat('M9 64a23 21 0 0 1 46 0z', front))

/**
 * Here the ground is a circle that touches all four edges, so the figure is a little smaller than
 * in the square form. The shoulders start at 13.5, 58, which is about 32 from the centre, and
 * their lower edge is an arc of radius 32. They therefore follow the rim of the circle and do not
 * stick out below it.
 */
const round = (back: Colour, front: Colour) =>
  icon(
    flat(circle(32, 32, 32), back),
    flat(circle(32, 25, 10.5), front),
    flat('M13.5 58a18.5 18 0 0 1 37 0a32 32 0 0 1 -37 0z', front)
  )

/**
 * The mint box covers the whole square to its corners, and the symbol of 46 starts at 9, which
 * leaves 9 on each side.
 */
const team = [flat(box(0, 0, 64, 64), 'mint'), symbol('users-three', 9, 9, 46, 'green')]

/**
 * Follow icons are discs of radius 28, large enough for the regular weight of their symbol, except
 * for the check, which stays bold. The pupils of the poop sit at 25 and 39 in eyes centred at 24.5
 * and 39.5, so it looks slightly inward. Several names share one look on purpose of use: adding a
 * phone number is the same drawing here and in the onboarding steps, so a change to one must be
 * repeated in the other to keep them alike.
 */
export const people: Record<string, Drawing> = {
  'email-add': marked('envelope-simple', 'blue', 'add'),
  'email-remove': marked('envelope-simple', 'blue', 'remove'),
  'follow-me': icon(disc(32, 32, 28, 'royal', 'arrow-left')),
  following: icon(disc(32, 32, 28, 'green', 'check')),
  'mutual-follow': icon(disc(32, 32, 28, 'green', 'arrows-left-right')),
  'phone-number-add': marked('phone', 'mint', 'add'),
  'phone-number-remove': marked('phone', 'mint', 'remove'),
  'placeholder-avatar': portrait('blue', 'azure'),
  'placeholder-avatar-circular': round('blue', 'azure'),
  'placeholder-avatar-circular-reversed': round('azure', 'sky'),
  'placeholder-avatar-lighter': portrait('sky', 'blue'),
  'placeholder-secret-user': icon(flat(circle(32, 32, 32), 'silver'), symbol('detective', 10, 9, 44, 'ink')),
  poop: icon(
    path(
      'M33 6c9 4 12 10 9 16c7 1 10 8 6 14c8 1 11 8 9 13c-2 6-8 9-25 9s-23-3-25-9c-2-6 1-12 9-13c-4-7 0-13 6-14c6-1 12-5 11-16z',
      {fill: 'brown'}
    ),
    flat(`${circle(24.5, 38, 4)}${circle(39.5, 38, 4)}`, 'white'),
    flat(`${circle(25, 38.5, 2)}${circle(39, 38.5, 2)}`, 'ink'),
    flat('M24 46h16a8 6 0 0 1 -16 0z', 'white')
  ),
  'team-delete': alone('delete'),
  'team-git': icon(thing('git-branch', -2, -2, 68, 'azure')),
  'team-leave': alone('leave'),
  'team-placeholder-avatar': icon(...team),
  'team-sparkles': scene(
    64,
    40,
    thing('users-three', 12, 0, 40, 'mint'),
    symbol('sparkle', 0, 2, 14, 'amber'),
    symbol('sparkle', 50, 22, 14, 'amber')
  ),
  'teams-add-email-list': one('envelope-simple', 'pink'),
  'teams-add-number-list': one('phone-list', 'mint'),
  'teams-add-phone-contacts': one('address-book', 'lilac'),
  'teams-add-search': one('magnifying-glass', 'blue'),
  'teams-channel': icon(flat(circle(32, 32, 30), 'blue'), symbol('hash', 13, 13, 38, 'ink', 'bold')),
  'teams-size-big': one('buildings', 'blue'),
  'teams-size-small': one('house-line', 'mint'),
  'teams-type-business': one('briefcase', 'amber'),
  'teams-type-community': one('globe-stand', 'azure'),
  'teams-type-notsure': one('compass', 'lilac'),
  'teams-type-squad': one('users-three', 'pink'),
  'user-add': marked('user', 'mint', 'add'),
  'invite-link': one('link', 'azure', {body: 'none'}),
  'onboarding-chat': one('chats-circle', 'azure'),
  'onboarding-computer': marked('laptop', 'blue', 'add'),
  'onboarding-email-add': marked('envelope-simple', 'blue', 'add'),
  'onboarding-email-searchable': marked('envelope-simple', 'blue', 'search'),
  'onboarding-email-verify': marked('envelope-simple', 'blue', 'success'),
  'onboarding-follow': marked('user', 'mint', 'success'),
  'onboarding-git': one('git-branch', 'azure'),
  'onboarding-number-new': marked('phone', 'mint', 'add'),
  'onboarding-number-verify': marked('phone', 'mint', 'success'),
  'onboarding-phone': marked('device-mobile', 'blue', 'add'),
  'onboarding-proofs': one('seal-check', 'green'),
  'onboarding-team': one('users-three', 'mint'),
  'onboarding-team-avatar': marked('users-three', 'mint', 'camera'),
  'onboarding-team-publicity': marked('users-three', 'mint', 'shout'),
  'onboarding-user-avatar': marked('user-circle', 'mint', 'camera'),
  'onboarding-user-info': one('identification-card', 'mint'),
}
