/*
 * Runs identity checks and answers who follows whom. A check finds the user behind an assertion,
 * stores the name under the caller's guiID, pushes a card, a count and a gray row for each proof,
 * waits for the remote call, then pushes the rows again with their outcome and a verdict.
 * Following, ignoring and vouching come later with the guiID alone, so they depend on that stored
 * name. Following a user also accepts the troubles their proofs have, which can alter the verdict
 * of later checks.
 */
import type {Identify3Row, IdentifyCard} from '@/constants/protocol/calls/tracking'
import {
  Identify3ResultType,
  Identify3RowColor,
  Identify3RowState,
  TeamRole,
} from '@/constants/protocol/zarnith1/enums'
import {day} from '@/util/time-units'
import {hasBlocked} from '../blocks'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {noteFollow} from '../people/state'
import {resolve} from '../team-building/assertions'
import {isAtLeast} from '../teams/state'
import {ensure, type User, type World} from '../world'
import {iconsOf, sites} from './sites'
import {followersOf, type Proof, proofsOf} from './state'

export const userOf = (world: World, assertion: string) => {
  const user = world.users.get(resolve(world, assertion).toLowerCase())
  if (user) return user
  throw assertion.includes('@')
    ? refusal('scresolutionfailed', `No user has proved ${assertion}.`)
    : refusal('scnotfound', `There is no user ${assertion}.`)
}

/**
 * The guiID must have gone through identify3 before. Only the name is stored and the user is
 * looked up again, so changes made since the check are seen.
 */
export const checkedIn = (world: World, guiID: string) => {
  const username = world.identified.get(guiID)
  if (!username) throw refusal('scnotfound', 'That identity check has not been run.')
  return userOf(world, username)
}

const cardOf = (world: World, {bio, fullName, location, username}: User, me: string): IdentifyCard => ({
  bio,
  blocked: hasBlocked(world, me, username),
  fullName,
  hidFromFollowers: !!world.blocks.get(me)?.get(username)?.followBlocked,
  location,
  stellarHidden: world.profile.hidesStellar.has(username),
  teamShowcase: [...world.teams.values()]
    .filter(team => team.showcasedBy.has(username) && team.members.has(username))
    .map(team => ({
      description: team.description,
      fqName: team.name,
      numMembers: team.members.size,
      open: team.isOpen,
      publicAdmins: [...team.showcasedBy].filter(name => isAtLeast(team, name, TeamRole.admin)),
    })),
  unverifiedNumFollowers: followersOf(world, username).length,
  unverifiedNumFollowing: world.following.get(username)?.size ?? 0,
})

const firstProof = Date.UTC(2023, 2, 14)

const uncheckedRow = (world: World, {sigID, type, value}: Proof, guiID: string): Identify3Row => {
  const isSite = ['dns', 'http', 'https'].includes(type)
  const siteURL = isSite ? `https://${value}` : `https://${type}.example/${value}`
  // The creation time comes from the first two characters of the signature, read as hexadecimal:
  // 0a gives ten days after firstProof. Nothing is random, so the row built after the wait agrees
  // with the one before it, and outcomeOf needs to give only what differs.
  return {
    ...iconsOf(world, type),
    color: Identify3RowColor.gray,
    ctime: firstProof + Number.parseInt(sigID.slice(0, 2), 16) * day,
    guiID,
    key: type,
    kid: type === 'pgp' ? sigID : undefined,
    priority: [...sites.keys()].indexOf(type),
    proofURL: `${siteURL}/zarnith.txt`,
    sigID,
    siteURL,
    state: Identify3RowState.checking,
    value,
    wotProof: {name: type, username: value},
  }
}

/**
 * Gives only the fields that change once a proof is checked, to be spread over the gray row.
 * Without trouble a proof is green for a follower and blue for others; a pending one stays gray
 * and checking, an unreachable one turns red, and both carry the trouble as a label.
 */
const outcomeOf = ({trouble}: Proof, isFollowed: boolean): Partial<Identify3Row> => {
  const {blue, gray, green, red} = Identify3RowColor
  if (!trouble) return {color: isFollowed ? green : blue, state: Identify3RowState.valid}
  const color = trouble === 'pending' ? gray : red
  return {
    color,
    metas: [{color, label: trouble}],
    state: Identify3RowState[trouble === 'pending' ? 'checking' : 'error'],
  }
}

const summariesOf = ({users}: World, usernames: Iterable<string>) => ({
  users: [...usernames].map(username => ({fullName: users.get(username)?.fullName ?? '', username})),
})

export const checks: Handlers = {
  'zarnith.1.config.requestFollowingAndUnverifiedFollowers': (_params, world, {me}) => {
    world.push('zarnith.1.NotifyTracking.trackingInfo', {
      followees: [...(world.following.get(me) ?? [])],
      followers: followersOf(world, me),
      uid: world.users.get(me)?.uid ?? '',
    })
  },
  'zarnith.1.identify3.identify3': async ({assertion, guiID}, world, {me}) => {
    const user = userOf(world, assertion)
    const {username} = user
    const {acceptedLosses, hidesStellar} = world.profile
    // Stored before the first push and the wait, so that a follow with this guiID works while the
    // check is still running.
    world.identified.set(guiID, username)
    // Filtered before the count is sent, so that numProofsToCheck equals the number of rows that
    // follow.
    const proofs = proofsOf(world, user).filter(
      ({type}) => type !== 'stellar' || username === me || !hidesStellar.has(username)
    )
    const report = (row: Identify3Row) => world.push('zarnith.1.identify3Ui.identify3UpdateRow', {row})
    world.push('zarnith.1.identify3Ui.identify3UpdateUserCard', {card: cardOf(world, user, me), guiID})
    world.push('zarnith.1.identify3Ui.identify3Summary', {summary: {guiID, numProofsToCheck: proofs.length}})
    for (const proof of proofs) report(uncheckedRow(world, proof, guiID))
    await world.server('zarnith.1.remote.checkProofs')
    // Read after the wait, so a follow made in the meantime counts.
    const isFollowed = !!world.following.get(me)?.has(username)
    for (const proof of proofs)
      report({...uncheckedRow(world, proof, guiID), ...outcomeOf(proof, isFollowed)})
    // Pending proofs never break a check. For a follower an unreachable one does, unless the pair
    // of follower and signature is among the accepted losses.
    const isBroken =
      isFollowed &&
      proofs.some(({sigID, trouble}) => trouble === 'unreachable' && !acceptedLosses.has(`${me} ${sigID}`))
    world.push(
      'zarnith.1.NotifyUsers.identifyUpdate',
      isBroken ? {brokenUsernames: [username]} : {okUsernames: [username]}
    )
    world.push('zarnith.1.identify3Ui.identify3Result', {
      guiID,
      result: Identify3ResultType[isBroken ? 'broken' : 'ok'],
    })
  },
  'zarnith.1.identify3.identify3FollowUser': ({follow, guiID}, world, {me}) => {
    const user = checkedIn(world, guiID)
    const {username} = user
    if (username === me) throw refusal('scinputerror', 'You can’t follow yourself.')
    const followees = ensure(world.following, me, () => new Set())
    if (follow) {
      // The test must come before the add: after it, has would be true each time and no notice
      // would go out.
      if (!followees.has(username)) noteFollow(world, username, me)
      followees.add(username)
      for (const {sigID, trouble} of proofsOf(world, user))
        if (trouble) world.profile.acceptedLosses.add(`${me} ${sigID}`)
    } else followees.delete(username)
    // The pushes below are for the client of world.username; a follow by another user ends here,
    // with the stored state and the followee's news changed.
    if (me !== world.username) return
    world.push('zarnith.1.NotifyTracking.trackingChanged', {isTracking: follow, username})
    world.push('zarnith.1.homeUI.homeUIRefresh', undefined)
  },
  'zarnith.1.identify3.identify3IgnoreUser': ({guiID}, world) => {
    checkedIn(world, guiID)
  },
  'zarnith.1.user.listTrackersUnverified': ({assertion}, world) =>
    summariesOf(world, followersOf(world, userOf(world, assertion).username)),
  'zarnith.1.user.listTracking': ({assertion}, world) =>
    summariesOf(world, world.following.get(userOf(world, assertion).username) ?? []),
}
