import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {KeyboardAvoidingView} from 'react-native-keyboard-controller'

interface KeyboardAvoidingView2Props {
  children?: ReactNode
  /** How far above the keyboard the content ends. */
  extraOffset?: number
}

/** Fills its place, less what the keyboard covers of it. */
export const KeyboardAvoidingView2 = ({children, extraOffset}: KeyboardAvoidingView2Props) => (
  <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={extraOffset} style={styles.whole}>
    {children}
  </KeyboardAvoidingView>
)

const styles = StyleSheet.create({whole: {flex: 1, pointerEvents: 'box-none'}})
