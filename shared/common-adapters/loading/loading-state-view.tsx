import {globalStyles, styleSheetCreate} from '@/styles'
import {Box2} from '../layout/box'
import {Text} from '../text/text'
import {ProgressBar} from './progress-bar'
import {ProgressIndicator} from './progress-indicator'

interface Props {
  loading: boolean
  /** From 0 to 1, if known. */
  progress?: number
  white?: boolean
}

/** Lies over the place of something that is still loading. */
export const LoadingStateView = ({loading, progress, white}: Props) => {
  const styles = useStyles()
  if (!loading) return null
  return (
    <Box2 direction="vertical" centerChildren gap="small" style={globalStyles.fillAbsolute}>
      <Box2 direction="horizontal" gap="tiny">
        <ProgressIndicator type="Small" white={white} />
        <Text style={white && styles.white} type="BodySmall">
          Loading ...
        </Text>
      </Box2>
      {progress !== undefined && <ProgressBar ratio={progress} style={white && styles.whiteTrack} />}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  white: {color: colors.white_40OrWhite_40},
  // On a dark picture the usual track looks like a full bar.
  whiteTrack: {backgroundColor: colors.white_40OrWhite_40},
}))
