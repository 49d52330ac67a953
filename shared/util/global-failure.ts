import {createGlobalError} from '@/constants/actions/config'
import {convertToError, isEOFError} from '@/engine/errors'

/**
 * Shows above every screen that something which the user asked for has failed. A lost connection is kept quiet
 * there as a rule, but here the silence would pass for success.
 */
export const globalFailure = (problem: unknown) => {
  const error = convertToError(problem)
  return createGlobalError({
    globalError: isEOFError(error) ? new Error(error.message, {cause: error}) : error,
  })
}
