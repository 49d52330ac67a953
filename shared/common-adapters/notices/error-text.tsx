import {niceError} from '@/engine/errors'
import {Text} from '../text/text'
import {Banner} from './banner'

interface ErrorProps {
  /** An error is put into the user's words, a text shows as it is. While all is well nothing is drawn. */
  error?: Error | false | null | string
}

const wordsFor = (error: ErrorProps['error']) =>
  typeof error === 'string' ? error.trim() : error && niceError(error)

/** What has gone wrong, above a page. */
export const ErrorBanner = ({error}: ErrorProps) => {
  const words = wordsFor(error)
  return !!words && <Banner color="red">{words}</Banner>
}

/** What has gone wrong, beside the control that it concerns. */
export const ErrorLine = ({center, error}: ErrorProps & {center?: boolean}) => {
  const words = wordsFor(error)
  return (
    !!words && (
      <Text spoken center={center} type="BodySmallError">
        {words}
      </Text>
    )
  )
}

/** Why a setting shows its old value again. */
export const SaveError = ({error}: {error?: Error}) => (
  <ErrorLine error={error && `Not saved. ${niceError(error)}`} />
)
