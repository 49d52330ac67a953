import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
import {jsonText} from '@/util/json-text'
import {capitalize, upperFirst} from '@/util/words'
import type {WireError} from './frames'
import logger from './logger'
import {errors} from './transport'

type ErrorFields = ReadonlyArray<{key: string; value: string}>

/** A failed call to the service. */
export class RPCError extends Error {
  desc: string
  readonly code: number
  readonly fields: ErrorFields | undefined
  /** The wire method that failed. */
  readonly method: string

  constructor(desc: string, code: number, fields?: ErrorFields, name?: string, method = '') {
    // Running out of time says nothing without the call that did.
    super(desc === 'context deadline exceeded' ? `${desc} in method ${method}` : desc)
    this.desc = desc
    this.code = code
    this.fields = fields
    this.name = name || 'RPCError'
    this.method = method
  }
}

export const convertToRPCError = (error: WireError, method: string) =>
  new RPCError(error.desc, error.code, error.fields, error.name, method)

const isRPCLike = (error: unknown): error is WireError =>
  typeof error === 'object' && error !== null && Object.hasOwn(error, 'desc') && Object.hasOwn(error, 'code')

/** Makes an error of anything that was thrown. */
export const convertToError = (error: unknown, method = '') => {
  if (error instanceof Error) return error
  if (isRPCLike(error)) return convertToRPCError(error, method)
  return new Error(`Unknown error: ${jsonText(error)}`)
}

/** The same, for whoever goes by the status of a failure. */
export const toRPCError = (thrown: unknown) => {
  const error = convertToError(thrown)
  return error instanceof RPCError ? error : new RPCError(error.message, StatusCode.scgeneric)
}

const hasCode = (error: unknown): error is {code: number; message?: unknown} =>
  typeof error === 'object' && error !== null && 'code' in error && typeof error.code === 'number'

/** What the loss of the connection makes of a call. In doubt the user has to know of it, so that is no `isEOFError`. */
export const cutOffError = (method: string, mayHaveWorked = false) => {
  const lost = errors.msg[errors.EOF] ?? ''
  const desc = mayHaveWorked ? 'The connection was lost, and this may have worked all the same.' : lost
  return convertToRPCError({code: errors.EOF, desc}, method)
}

/** The call was cut off by the loss of the connection. */
export const isLost = (error: unknown): error is {code: number; message?: unknown} =>
  hasCode(error) && error.code === errors.EOF

/** The same, and nobody has to know. */
export const isEOFError = (error: unknown) => isLost(error) && error.message === errors.msg[errors.EOF]

/** The same, and it may have worked. */
export const isInDoubt = (error: unknown) => isLost(error) && !isEOFError(error)

// The periodic query for the state of syncing runs out of time now and then.
const ignored = ['context deadline exceeded in method zarnith.1.SimpleFS.simpleFSSyncStatus']

/** Not worth showing to anyone. */
export const isErrorTransient = (error: unknown) =>
  isEOFError(error) || (hasCode(error) && ignored.some(text => String(error.message).includes(text)))

export const logError = (error: unknown) => logger.info('logError:', error)

const networkErrorCodes: ReadonlyArray<number> = [
  StatusCode.scgenericapierror,
  StatusCode.sctimeout,
  StatusCode.scapinetworkerror,
]
export const isNetworkErr = (code = 0) => networkErrorCodes.includes(code)

/** Neither the user nor the service has refused anything. */
export const isCutOff = (thrown: unknown) => isLost(thrown) || isNetworkErr(toRPCError(thrown).code)

const texts: Readonly<Record<number, string>> = {
  [StatusCode.scalreadyloggedin]: 'You seem to be already logged in',
  [StatusCode.scbademail]: "This doesn't seem like a valid email",
  [StatusCode.scbadinvitationcode]: "This invite code doesn't look right",
  [StatusCode.scbadloginpassword]: 'Looks like a bad password.',
  [StatusCode.scbadloginusernotfound]: 'Looks like an incorrect user',
  [StatusCode.scbadsignupusernamedeleted]: 'Looks like this user was deleted, or something',
  [StatusCode.scbadsignupusernametaken]: 'This username is already taken',
  [StatusCode.scdeleted]: 'This user looks deleted.',
  [StatusCode.scdevicebadname]: 'Seems like an invalid device name',
  [StatusCode.scdevicenameinuse]: 'This device name is already in use.',
  [StatusCode.scnospaceondevice]: "Spaces aren't allowed in device names",
  [StatusCode.screloginrequired]: 'You need to re-login',
  [StatusCode.scstreameof]: 'Looks like we took too long. Try again, but a little bit quicker maybe',
}

/** The client's own errors come from no method. They are sentences already, with names in them. */
const isOwn = (error: object) => error instanceof Error && !(error instanceof RPCError && error.method)

/** What to tell the user about an error. */
export const niceError = (error?: {code?: number; desc?: string; message?: string}) => {
  if (!error) return ''
  if (isNetworkErr(error.code)) return 'You are offline.'
  const known = texts[error.code ?? 0]
  if (known) return known
  const text = error.desc || error.message || 'Unknown error'
  const sentence = isOwn(error) ? upperFirst(text) : capitalize(text)
  return /[.!?]$/.test(sentence) ? sentence : `${sentence}.`
}
