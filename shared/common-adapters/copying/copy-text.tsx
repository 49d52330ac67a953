import {useEffect, useEffectEvent, useState} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {createShowShareActionSheet} from '@/constants/actions/config'
import logger from '@/engine/logger'
import {globalMargins, globalStyles, padding, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {useOutOfView} from '@/util/use-out-of-view'
import {Button, type ButtonProps} from '../buttons/button'
import {Box2} from '../layout/box'
import {Text} from '../text/text'
import type {TextType} from '../text/text-types'
import {useCopy} from './use-copy'

interface CopyTextProps {
  buttonType?: ButtonProps['type']
  containerStyle?: StyleProp<ViewStyle>
  disabled?: boolean
  /** The text couldn't be loaded. It is hidden again, so that it can be revealed at another try. */
  hasFailed?: boolean
  hideOnCopy?: boolean
  /** Called once for each press that needs the text: its owner then fetches it and hands it in as `text`. */
  loadText?: () => void
  /** All lines, or at most that many. */
  multiline?: boolean | number
  onCopy?: () => void
  onReveal?: () => void
  /** Stands in for a text that isn't there yet. */
  placeholderText?: string
  /** The button hands the text to another app instead of copying it. */
  shareSheet?: boolean
  text?: string
  textType?: TextType
  /** Dots hide the text until the user wants to see it. */
  withReveal?: boolean
}

const dots = '•'.repeat(12)

/** A text to take away, with the button that does it. */
export const CopyText = ({
  buttonType,
  containerStyle,
  disabled,
  hasFailed,
  hideOnCopy,
  loadText,
  multiline,
  onCopy,
  onReveal,
  placeholderText,
  shareSheet,
  text,
  textType = 'BodySmallSemibold',
  withReveal,
}: CopyTextProps) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const [isRevealed, setRevealed] = useState(false)
  const [isCopyPending, setCopyPending] = useState(false)
  const clipboard = useCopy()
  const isShown = !withReveal || (isRevealed && !hasFailed)

  const load = useEffectEvent(() => {
    if (isShown && !text) {
      if (loadText) loadText()
      else logger.warn('no loadText method provided')
    }
  })
  useEffect(() => load(), [])

  useOutOfView(() => {
    // Whoever has left may copy something else meanwhile.
    setCopyPending(false)
    setRevealed(false)
  })

  const copy = async (message: string) => {
    if (shareSheet) dispatch(createShowShareActionSheet({message, mimeType: 'text/plain'}))
    else if (!(await clipboard.copy(message))) return
    onCopy?.()
    if (hideOnCopy) setRevealed(false)
  }

  const textArrived = useEffectEvent((arrived: string) => {
    if (!isCopyPending) return
    // First, since `onCopy` may take the text away again.
    setCopyPending(false)
    copy(arrived)
  })
  useEffect(() => {
    if (text) textArrived(text)
  }, [text])

  const press = () => {
    if (text) copy(text)
    else if (loadText) {
      setCopyPending(true)
      loadText()
    } else logger.warn('no text to copy and no loadText method provided')
  }

  const reveal = () => {
    // Who wants to see the text may not want it on the clipboard any more.
    setCopyPending(false)
    if (!text) loadText?.()
    onReveal?.()
    setRevealed(true)
  }

  const lines = typeof multiline === 'number' ? multiline : multiline ? undefined : 1
  return (
    <Box2
      fullWidth
      direction="horizontal"
      style={[styles.box, disabled && styles.disabledBox, containerStyle]}
    >
      <Text
        selectable
        lineClamp={isShown ? lines : undefined}
        style={[styles.text, disabled && styles.disabledText]}
        type={textType}
      >
        {(isShown && (text || placeholderText)) || dots}
      </Text>
      {!isShown && (
        <Text standsAlone style={styles.reveal} type="BodySmallPrimaryLink" onClick={reveal}>
          Reveal
        </Text>
      )}
      {!disabled && (
        <Button
          hint={shareSheet ? 'Share' : 'Copy'}
          icon={shareSheet ? 'iconfont-share' : 'iconfont-clipboard'}
          style={styles.button}
          type={buttonType}
          onClick={press}
        />
      )}
      {clipboard.notice}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  box: {backgroundColor: colors.blueGrey, minHeight: 40, ...globalStyles.rounded},
  button: {
    ...padding(globalMargins.tiny, globalMargins.xsmall),
    alignSelf: 'stretch',
    borderBottomLeftRadius: 0,
    borderTopLeftRadius: 0,
    height: 'auto',
    marginLeft: 'auto',
    width: 'auto',
  },
  disabledBox: {backgroundColor: colors.black_10},
  disabledText: {color: colors.black_50},
  reveal: {marginLeft: globalMargins.tiny},
  text: {
    ...globalStyles.fontTerminal,
    color: colors.blueDarkOrBlueLight,
    marginHorizontal: globalMargins.tiny,
    marginVertical: globalMargins.xtiny,
  },
}))
