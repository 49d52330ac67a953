import {RPCError} from '@/engine/errors'

/** What the service says to a failed call. Any other failure is a fault of ours, which the listener layer logs. */
export const serviceErrorOf = (error: unknown) => {
  if (error instanceof RPCError) return error
  throw error
}
