import {type ReactNode, useEffect} from 'react'
import {Keyboard, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {globalStyles} from '@/styles'
import {Box} from '../layout/box'
import {Portal} from './portal'

interface FloatingBoxProps {
  children?: ReactNode
  containerStyle?: StyleProp<ViewStyle>
  hideKeyboard?: boolean
}

/** A layer over the whole window; where it is empty, touches go to what lies below. */
export const FloatingBox = ({children, containerStyle, hideKeyboard = false}: FloatingBoxProps) => {
  useEffect(() => {
    if (hideKeyboard) Keyboard.dismiss()
  }, [hideKeyboard])
  return (
    <Portal hostName="popup-root">
      <Box style={[styles.layer, containerStyle]}>{children}</Box>
    </Portal>
  )
}

const styles = StyleSheet.create({layer: {...globalStyles.fillAbsolute, pointerEvents: 'box-none'}})
