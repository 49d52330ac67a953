import {View} from 'react-native'
import {niceError} from '@/engine/errors'
import {globalMargins, styleSheetCreate} from '@/styles'
import {Button} from '../buttons/button'
import {Text} from '../text/text'

interface LoadFailedProps {
  error: Error
  /** Among things that have their margins already. */
  flush?: boolean
  onRetry: () => void
  /** What is missing, as in "the channels". */
  what: string
}

/** Stands in for a piece of a screen that couldn't load. For a whole page there is `Reload`. */
export const LoadFailed = ({error, flush, onRetry, what}: LoadFailedProps) => {
  const styles = useStyles()
  return (
    <View style={[styles.line, !flush && styles.margins]}>
      <Text spoken style={styles.text} type="BodySmallError">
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
    paddingVertical: globalMargins.tiny,
  },
  margins: {paddingHorizontal: globalMargins.small},
  text: {flex: 1},
}))
