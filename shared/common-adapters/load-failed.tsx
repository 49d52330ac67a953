import {type StyleProp, View, type ViewStyle} from 'react-native'
import {niceError} from '@/engine/errors'
import {globalMargins, styleSheetCreate} from '@/styles'
import {Button} from './button'
import {Text} from './text'

interface LoadFailedProps {
  error: Error
  onRetry: () => void
  style?: StyleProp<ViewStyle>
  /** What is missing, as in "the channels". */
  what: string
}

/** Stands in for a piece of a screen that couldn't load. For a whole page there is `Reload`. */
export const LoadFailed = ({error, onRetry, style, what}: LoadFailedProps) => {
  const styles = useStyles()
  return (
    <View style={[styles.line, style]}>
      <Text style={styles.text} type="BodySmallError">
        {`Couldn't load ${what}. ${niceError(error)}`}
      </Text>
      <Button small label="Retry" mode="Secondary" onClick={() => onRetry()} />
    </View>
  )
}

const useStyles = styleSheetCreate(() => ({
  line: {
    alignItems: 'center',
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: globalMargins.tiny,
    paddingHorizontal: globalMargins.small,
    paddingVertical: globalMargins.tiny,
  },
  text: {flex: 1},
}))
