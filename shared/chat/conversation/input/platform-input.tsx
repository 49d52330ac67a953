import {type RefObject, use, useState} from 'react'
import Animated, {useAnimatedStyle, withTiming} from 'react-native-reanimated'
import {Box, Box2, Button, Icon, PlainInput, Text} from '@/common-adapters'
import {keepFocus} from '@/common-adapters/inputs/keep-focus'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {formatDurationShort} from '@/util/format-duration'
import {MaxInputAreaContext} from '../max-input-area'
import {isToSend} from './enter-key'
import {ExpandToggle} from './expand-toggle'

interface Props {
  cannotWrite: boolean
  /** How long the next message lasts; 0 when it stays. */
  explodingModeSeconds: number
  hintText: string
  input: RefObject<PlainInput | null>
  isEditing: boolean
  onCancelEditing: () => void
  onChangeText: (text: string) => void
  onSubmit: (text: string) => void
}

// One line and three lines.
const collapsed = {maxHeight: 78, minHeight: 36}
/** What stays of the conversation's height beside the expanded text. */
const besideExpanded = 106

/** The box that messages are written in, and its buttons. */
export const PlatformInput = ({
  cannotWrite,
  explodingModeSeconds,
  hintText,
  input,
  isEditing,
  onCancelEditing,
  onChangeText,
  onSubmit,
}: Props) => {
  const colors = useColors()
  const styles = useStyles()
  const [expanded, setExpanded] = useState(false)
  const [hasText, setHasText] = useState(false)
  const room = Math.max(use(MaxInputAreaContext) - besideExpanded, collapsed.maxHeight)
  const {maxHeight, minHeight} = expanded ? {maxHeight: room, minHeight: room} : collapsed
  const height = useAnimatedStyle(() => ({
    maxHeight: withTiming(maxHeight),
    minHeight: withTiming(minHeight),
  }))
  const isExploding = explodingModeSeconds > 0

  const insertText = (inserted: string) => {
    input.current?.focus()
    input.current?.transformText(({selection: {end, start}, text}) => {
      const caret = start + inserted.length
      return {selection: {end: caret, start: caret}, text: text.slice(0, start) + inserted + text.slice(end)}
    }, true)
  }
  const submit = () => {
    const text = input.current?.value
    if (!text) return
    onSubmit(text)
    setExpanded(false)
  }

  return (
    <Box2 direction="vertical" style={[styles.area, isExploding && styles.areaExploding]}>
      <Animated.View style={[styles.writing, height]}>
        <PlainInput
          ref={input}
          autoCapitalize="sentences"
          autoCorrect
          disabled={cannotWrite}
          multiline
          placeholder={hintText}
          rowsMin={1}
          style={styles.text}
          onChangeText={text => {
            setHasText(!!text)
            onChangeText(text)
          }}
          onKeyPress={event => {
            if (!isToSend(event)) return
            event.preventDefault()
            submit()
          }}
        />
        <Box {...keepFocus}>
          <ExpandToggle expanded={expanded} onClick={() => setExpanded(!expanded)} />
        </Box>
      </Animated.View>
      <Box {...keepFocus} style={styles.buttons}>
        {isEditing && <Button small label="Cancel" type="Dim" onClick={onCancelEditing} />}
        {isExploding && !isEditing && !cannotWrite && (
          <Box2 centerChildren direction="horizontal" style={styles.lifetime}>
            <Text style={styles.lifetimeText} type="BodyTinyBold">
              {formatDurationShort(explodingModeSeconds * 1000)}
            </Text>
          </Box2>
        )}
        <Icon
          color={cannotWrite ? colors.black_20 : colors.black_50}
          hint="Mention someone"
          padding="tiny"
          style={!cannotWrite && styles.icon}
          type="iconfont-mention"
          onClick={cannotWrite ? undefined : () => insertText('@')}
        />
        <Box style={globalStyles.flexGrow} />
        {hasText && !cannotWrite && (
          <Button
            small
            label={isEditing ? 'Save' : 'Send'}
            labelStyle={isExploding && styles.sendExplodingLabel}
            style={isExploding && styles.sendExploding}
            onClick={submit}
          />
        )}
      </Box>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  area: {borderColor: colors.black_10, borderTopWidth: 1},
  areaExploding: {borderColor: colors.black},
  buttons: {
    ...globalStyles.flexBoxRow,
    alignItems: 'center',
    gap: globalMargins.tiny,
    minHeight: 40,
    paddingHorizontal: globalMargins.tiny,
  },
  // Where it takes presses there is room around it, which the row need not leave once more.
  icon: {marginHorizontal: -globalMargins.tiny},
  lifetime: {backgroundColor: colors.black, borderRadius: 14, height: 28, width: 28},
  lifetimeText: {color: colors.white, fontSize: 11},
  sendExploding: {backgroundColor: colors.black},
  sendExplodingLabel: {color: colors.white},
  text: {paddingHorizontal: globalMargins.tiny, paddingVertical: globalMargins.tiny},
  writing: {flexDirection: 'row'},
}))
