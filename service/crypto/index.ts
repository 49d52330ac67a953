import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
import {refusal, type Status} from '../error'
import type {Handlers} from '../handlers'
import {resolve} from '../team-building/assertions'
import type {World} from '../world'
import {type Envelope, unwrap, wrap} from './envelope'

const unreadable = (kind: Envelope['kind'], cause: Status, desc: string) =>
  refusal(kind === 'SIGNED' ? 'scsigcannotverify' : 'scdecryptionerror', desc, {
    Cause: desc,
    Code: String(StatusCode[cause]),
  })

const open = (text: string, kind: Envelope['kind']) => {
  const envelope = unwrap(text)
  if (!envelope) throw unreadable(kind, 'scgeneric', 'The message has been changed.')
  if (envelope.kind !== kind)
    throw unreadable(kind, 'scwrongcryptomsgtype', 'The message is of another kind.')
  return envelope
}

const senderOf = ({users}: World, username = '') => ({
  fullname: users.get(username)?.fullName ?? '',
  username,
})

export const crypto: Handlers = {
  'zarnith.1.tarnwrap.tarnwrapDecryptString': ({ciphertext}, world, {me}) => {
    const {kind, plaintext, recipients, signer} = open(ciphertext, 'ENCRYPTED')
    if (!recipients.some(recipient => resolve(world, recipient) === me))
      throw unreadable(kind, 'scdecryptionkeynotfound', 'The message is for somebody else.')
    return {info: {sender: senderOf(world, signer)}, plaintext, signed: !!signer}
  },
  'zarnith.1.tarnwrap.tarnwrapEncryptString': ({opts, plaintext}, world, {me}) => {
    const recipients = opts.recipients.map(recipient => resolve(world, recipient))
    const strangers = recipients.filter(recipient => !world.users.has(recipient))
    const unknown = strangers.find(recipient => !recipient.includes('@'))
    if (unknown !== undefined) throw refusal('scnotfound', `There is no user ${unknown}.`)
    return {
      ciphertext: wrap({
        kind: 'ENCRYPTED',
        plaintext,
        recipients: opts.includeSelf ? [...recipients, me] : recipients,
        signer: opts.signed ? me : undefined,
      }),
      unresolvedSBSAssertion: strangers[0] ?? '',
      usedUnresolvedSBS: strangers.length > 0,
    }
  },
  'zarnith.1.tarnwrap.tarnwrapSignString': ({plaintext}, _world, {me}) =>
    wrap({kind: 'SIGNED', plaintext, recipients: [], signer: me}),
  'zarnith.1.tarnwrap.tarnwrapVerifyString': ({signedMsg}, world) => {
    const {plaintext, signer} = open(signedMsg, 'SIGNED')
    return {plaintext, sender: senderOf(world, signer), verified: true}
  },
}
