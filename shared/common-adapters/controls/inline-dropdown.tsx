/*
 * Puts a label into the inline form of `DropdownButton`, with its own side padding and a lower
 * minimum height. It opens nothing itself: a press calls `onPress` without the event, and does
 * nothing if there is no `onPress`.
 */
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {globalMargins} from '@/styles'
import {smallHeight} from '../buttons/button'
import {Box2} from '../layout/box'
import {Text} from '../text/text'
import type {TextType} from '../text/text-types'
import {DropdownButton} from './dropdown-button'

interface InlineDropdownProps {
  /**
   * Goes to the outer, bordered frame. `style` goes to the box inside it, and `selectedStyle` to
   * the innermost one, right around the label.
   */
  containerStyle?: StyleProp<ViewStyle>
  label: ReactNode
  loading?: boolean
  onPress?: () => void
  selectedStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  /** Draws the label as a text of this type. */
  textWrapperType?: TextType
}

/** Low enough for a line of text. */
export const InlineDropdown = ({
  containerStyle,
  label,
  loading,
  onPress = () => {},
  selectedStyle,
  style,
  textWrapperType,
}: InlineDropdownProps) => (
  <DropdownButton
    inline
    loading={loading}
    selected={
      <Box2 noShrink direction="horizontal" style={[styles.selected, selectedStyle]}>
        {textWrapperType ? <Text type={textWrapperType}>{label}</Text> : label}
      </Box2>
    }
    selectedBoxStyle={[styles.box, style]}
    style={containerStyle}
    toggleOpen={() => onPress()}
  />
)

/**
 * `box` replaces the button's `regularHeight`, because `selectedBoxStyle` is applied after the
 * button's own style.
 */
const styles = StyleSheet.create({
  box: {minHeight: smallHeight},
  selected: {paddingHorizontal: globalMargins.tiny},
})
