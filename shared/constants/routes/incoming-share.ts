/**
 * Declares one modal, which is opened without parameters.
 */
export interface IncomingShareModals {
  incomingShareNew: undefined
}
