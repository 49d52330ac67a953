/*
 * Lets the simulated phone play the camera: it answers for the permission, and a code reaches
 * `onScan` through `phone.showBarcode` or the text field.
 */
import {useEffect} from 'react'
import {StyleSheet, TextInput, View} from 'react-native'
import {phone, readPermission, requestPermission} from './simulated-phone'

export const requestCameraPermission = () => requestPermission('camera')

export const readCameraPermission = () => readPermission('camera')

/** Sees no picture, so the text of a code can be typed into it. */
export const BarcodeScanner = ({onScan}: {onScan: (text: string) => void}) => {
  // Registers again whenever `onScan` changes, so the phone calls the current one. The cleanup
  // leaves an empty function, so a code shown after unmounting goes nowhere.
  useEffect(() => {
    phone.showBarcode = onScan
    return () => {
      phone.showBarcode = () => {}
    }
  }, [onScan])
  return (
    <View accessibilityLabel="Camera" style={[StyleSheet.absoluteFill, styles.view]}>
      <TextInput
        placeholder="Text of a code"
        placeholderTextColor="grey"
        style={styles.field}
        onSubmitEditing={({nativeEvent}) => onScan(nativeEvent.text)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  field: {color: 'grey', textAlign: 'center'},
  view: {justifyContent: 'center', padding: 16},
})
