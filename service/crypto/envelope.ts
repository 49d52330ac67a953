import {refusal} from '../error'
import {idOf} from '../id'

// No cipher: the text is in Base64 for anybody to read, and its checksum notices a slip, not a forger.

export interface Envelope {
  kind: 'ENCRYPTED' | 'SIGNED'
  plaintext: string
  /** Assertions, so that somebody who joins later can read it. */
  recipients: ReadonlyArray<string>
  signer?: string
}

const checksumOf = (body: string) => idOf(body, 8)

export const wrap = (envelope: Envelope) => {
  const body = Buffer.from(JSON.stringify(envelope)).toString('base64url')
  const words = (checksumOf(body) + body).match(/.{1,16}/g)?.join(' ')
  const name = `TARNWRAP ${envelope.kind} MESSAGE`
  return `BEGIN ${name}. A STAND-IN THAT KEEPS NOTHING SECRET. ${words}. END ${name}.`
}

/** Nothing if it has been changed, other than by the line breaks of a mail. */
export const unwrap = (text: string): Envelope | undefined => {
  const squeezed = text.replace(/\s/g, '')
  const [, checksum, body = ''] =
    /^BEGINTARNWRAP\w+\.[A-Z-]+\.(.{16})(.+)\.ENDTARNWRAP\w+\.$/.exec(squeezed) ?? []
  if (!checksum) throw refusal('scstreamunknown', 'This is no Tarnwrap message.')
  if (checksum !== checksumOf(body)) return undefined
  const envelope: Envelope = JSON.parse(Buffer.from(body, 'base64url').toString())
  return wrap(envelope).replace(/\s/g, '') === squeezed ? envelope : undefined
}
