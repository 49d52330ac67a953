import {docsHost} from '../web-links'

/** In the order of their menu. */
export const Operations = ['encrypt', 'decrypt', 'sign', 'verify'] as const
export type Operation = (typeof Operations)[number]

export const infoMessage: Readonly<Record<Operation, string>> = {
  decrypt: 'Decrypt messages encrypted with Tarnwrap.',
  encrypt: "Encrypt to anyone, even if they're not on Zarnith yet.",
  sign: 'Add your cryptographic signature to a message or file.',
  verify: 'Verify a signed message.',
}

/** Two make a Tarnwrap message of the user's own text; the other two read somebody's message. */
export const makesMessage = (operation: Operation) => operation === 'encrypt' || operation === 'sign'

export const inputRoute = (operation: Operation) => `${operation}Tab` as const
export const outputRoute = (operation: Operation) => `${operation}Output` as const
export const stringWaitingKey = (operation: Operation) => `crypto:${operation}:string`

export const tarnwrapDocumentation = `https://${docsHost}/docs/crypto/tarnwrap`
