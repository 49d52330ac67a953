/*
 * Adds accounts, websites, addresses and PGP keys to a user. startProof leads the client through a
 * dialogue: it asks for a name until the site could have it, signs, shows what to post and stores
 * the proof only when the client agrees to go on. Without promptPosted the proof starts as
 * pending, and a later checkProof clears or replaces that trouble. Keys and addresses need no
 * visit to another site and are stored through addKey.
 */
import {checkUsername, isWebsite} from '@/constants/proofs'
import {ProofStatus} from '@/constants/protocol/zarnith1/enums'
import {refusal} from '../error'
import type {Caller, Handlers} from '../handlers'
import {idOf} from '../id'
import type {World} from '../world'
import {userOf} from './checks'
import {iconsOf, type Site, sites} from './sites'
import {proofsOf, sigIDOf, userChanged} from './state'

const parametersOf = (world: World, service: string, {name, subtext}: Site) => {
  const {siteIcon, siteIconFull} = iconsOf(world, service)
  return {
    buttonLabel: `Authorize on ${name}`,
    logoBlack: siteIcon,
    logoFull: siteIconFull,
    subtext: `${name} posts the proof for you.`,
    suffix: `@${subtext}`,
    title: name,
  }
}

/** Asks until the name is one that the site could have. */
const askName = async (world: World, {ask}: Caller, service: string, site: Site) => {
  const parameters = site.postsItself ? parametersOf(world, service, site) : null
  let name = await ask('zarnith.1.proveUi.promptUsername', {parameters})
  // Without names no answer could end this loop, so startProof refuses such sites before it calls
  // askName.
  while (!site.names?.test(name)) {
    const hint = isWebsite(service) ? ' Type the domain alone, as example.com.' : ''
    const prevError = refusal('scinputerror', `“${name}” is not a valid name.${hint}`).wire
    name = await ask('zarnith.1.proveUi.promptUsername', {parameters, prevError})
  }
  return name
}

/** A text to post, or the address of a form that holds it. */
const proofFor = (type: string, name: string, me: string) => {
  // Must be made from the same three values as in startProof, or the text shown would carry
  // another signature than the stored proof.
  const sigID = sigIDOf(me, type, name)
  if (sites.get(type)?.postsItself || type === 'reddit' || type === 'facebook')
    return `https://${type}.example/proofs/new?user=${name}&signature=${sigID}`
  if (type === 'dns') return `zarnith-proof=${sigID}`
  return `I am ${name} here & ${me} on #Zarnith. My signature says so: ${sigID}`
}

const addKey = (world: World, me: string, type: string, value: string) => {
  // A user has one value for each type: a second Bitcoin address replaces the first, while the
  // other types are copied over.
  world.profile.keys.set(me, {...world.profile.keys.get(me), [type]: value})
  userChanged(world, userOf(world, me))
}

/** `remote.findProof` is the visit to the other site: when it fails, the proof isn't there. */
export const proving: Handlers = {
  'zarnith.1.cryptocurrency.registerAddress': ({address, wantedFamily}, world, {me}) => {
    const isBitcoin = wantedFamily === 'bitcoin'
    if (!(isBitcoin ? checkUsername('btc', address).usernameValid : /^[tz]\w{25,}$/.test(address)))
      throw refusal('scinputerror', `That is not a ${isBitcoin ? 'Bitcoin' : 'Zcash'} address.`)
    addKey(world, me, isBitcoin ? 'btc' : 'zcash', address)
  },
  'zarnith.1.pgp.pgpKeyGenDefault': async ({createUids: {ids}}, world, {ask, me, tell}) => {
    if (!ids.length) throw refusal('scinputerror', 'A key needs an e-mail address.')
    // Made from the username and the e-mail addresses alone, so the same request gives the same
    // key. It is stored only after both questions below are answered, whatever the answers are.
    const key = idOf(`key of ${me} for ${ids.map(({email}) => email).join()}`, 20)
    await ask('zarnith.1.pgpUi.keyGenerated', {key: {key}})
    await ask('zarnith.1.pgpUi.shouldPushPrivate', {prompt: true})
    addKey(world, me, 'pgp', key)
    tell('zarnith.1.pgpUi.finished', {})
  },
  'zarnith.1.prove.checkProof': async ({sigID}, world, {me}) => {
    const {troubles} = world.profile
    const user = userOf(world, me)
    const proof = proofsOf(world, user).find(own => own.sigID === sigID)
    if (!proof) throw refusal('scnotfound', 'You have made no such proof.')
    // A failed visit becomes unreachable instead of failing the call. After a good visit, a proof
    // that already had trouble is pending if its site is slow, so one on dns stays so, while one
    // on github loses its trouble.
    const trouble = await world.server('zarnith.1.remote.findProof').then(
      () => (proof.trouble && sites.get(proof.type)?.isSlow ? 'pending' : undefined),
      () => 'unreachable' as const
    )
    if (trouble) troubles.set(sigID, trouble)
    else troubles.delete(sigID)
    userChanged(world, user)
    return {
      found: !trouble,
      status: ProofStatus[trouble === 'unreachable' ? 'baseHardError' : (trouble ?? 'ok')],
    }
  },
  'zarnith.1.prove.startProof': async ({promptPosted, service}, world, caller) => {
    const {ask, me} = caller
    const site = sites.get(service)
    if (!site?.names) throw refusal('scgeneric', `There are no proofs on ${service}.`)
    const name = await askName(world, caller, service, site)
    const type = service === 'web' ? 'https' : service
    await world.server('zarnith.1.remote.signProof')
    await ask('zarnith.1.proveUi.outputInstructions', {proof: proofFor(type, name, me)})
    await ask('zarnith.1.proveUi.checking', {})
    // Otherwise it is for the client to have it looked for.
    if (promptPosted) await world.server('zarnith.1.remote.findProof')
    if (!(await ask('zarnith.1.proveUi.continueChecking', {})))
      throw refusal('scinputcanceled', 'Input canceled')
    const user = userOf(world, me)
    const sigID = sigIDOf(me, type, name)
    // An account takes the place of the last one there; a website stands beside the others.
    const isReplaced = ([other, value]: [string, string]) =>
      other === type && (value === name || !isWebsite(type))
    // An equal entry is dropped too, so proving one website twice leaves it once, at the end.
    user.proofs = [...user.proofs.filter(proof => !isReplaced(proof)), [type, name]]
    // With promptPosted the visit above has already succeeded, so no trouble is set.
    if (!promptPosted) world.profile.troubles.set(sigID, 'pending')
    userChanged(world, user)
    return {sigID}
  },
}
