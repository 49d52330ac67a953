import {Banner} from '@/common-adapters'
import {niceError} from '@/engine/errors'

/** Nothing while all is well. */
export const ErrorBanner = ({error}: {error?: Error | string}) =>
  !!error && <Banner color="red">{typeof error === 'string' ? error : niceError(error)}</Banner>
