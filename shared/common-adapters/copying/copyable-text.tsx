/*
 * Shows a value in a box and copies it when the box is pressed. The line below the value serves as
 * both prompt and result: it reports success or failure for five seconds, then invites a tap
 * again. Unlike `CopyText`, it calls the clipboard directly and keeps a failure to itself, without
 * a global error.
 */
import {useState} from 'react'
import type {StyleProp, TextStyle, ViewStyle} from 'react-native'
import {copyText} from '@/platform/clipboard'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useTimeout} from '@/util/use-timers'
import {Box2} from '../layout/box'
import {ClickableBox} from '../presses/clickable-box'
import {Text} from '../text/text'

interface CopyableTextProps {
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  value: string
}

/** A text in a box that copies itself when it is pressed. */
export const CopyableText = ({style, textStyle, value}: CopyableTextProps) => {
  const styles = useStyles()
  // Empty while there is nothing to report; the prompt is shown then.
  const [outcome, setOutcome] = useState('')
  // A further press starts the five seconds anew: with presses at 0 and 4 seconds, the message
  // goes at 9.
  const forget = useTimeout(() => setOutcome(''), 5000)
  const copy = async () => {
    try {
      // Awaited, so that a refusal lands in the `catch` and success isn't announced too early.
      await copyText(value)
      setOutcome('Copied!')
    } catch {
      setOutcome("Couldn't copy")
    }
    // Stands after the `try` so that both messages expire.
    forget()
  }
  return (
    <ClickableBox activeOpacity={0.6} role="button" style={style} onClick={copy}>
      <Box2 direction="vertical" alignItems="flex-start" style={styles.box}>
        <Text style={[styles.text, textStyle]} type="BodySmall">
          {value}
        </Text>
        <Box2 alignSelf="center" direction="horizontal" style={styles.label}>
          <Text style={styles.labelText} type="Body">
            {outcome || 'Tap to copy'}
          </Text>
        </Box2>
      </Box2>
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  box: {
    backgroundColor: colors.greyLight,
    borderColor: colors.black_10,
    borderRadius: 3,
    borderWidth: 1,
    padding: 10,
    paddingBottom: globalMargins.small,
  },
  label: {
    backgroundColor: colors.black_50,
    borderRadius: globalMargins.large,
    height: globalMargins.medium + globalMargins.tiny,
    marginTop: globalMargins.small,
    paddingHorizontal: globalMargins.medium,
  },
  labelText: {color: colors.white},
  text: {...globalStyles.fontTerminal, color: colors.black},
}))
