import {TextInputWrapper} from 'expo-paste-input'
import {StyleSheet} from 'react-native'
import type {PasteAreaProps} from './paste-area-props'

/** Around a text field: takes the pictures that are pasted into it. */
export const PasteArea = ({children, onPasteImage}: PasteAreaProps) => (
  <TextInputWrapper
    style={styles.area}
    onPaste={paste => {
      if (paste.type !== 'images') return
      const files = paste.uris.map(uri => ({uri}))
      onPasteImage?.(undefined, files)
    }}
  >
    {children}
  </TextInputWrapper>
)

const styles = StyleSheet.create({area: {flexGrow: 1, flexShrink: 1}})
