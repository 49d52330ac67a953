import type {WireError} from './frames'

export type ErrorFields = ReadonlyArray<{key: string; value: string}>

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

export const convertToError = (error: unknown, method = ''): Error =>
  error instanceof Error ? error : new Error(`Unknown error: ${JSON.stringify(error)}${method}`)
