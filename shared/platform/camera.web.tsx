import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {phone, readPermission, requestPermission} from './simulated-phone'

export const requestCameraPermission = () => requestPermission('camera')

export const readCameraPermission = () => readPermission('camera')

export const BarcodeScanner = ({onScan}: {onScan: (text: string) => void}) => {
  useEffect(() => {
    phone.showBarcode = onScan
    return () => {
      phone.showBarcode = () => {}
    }
  }, [onScan])
  return <View accessibilityLabel="Camera" style={StyleSheet.absoluteFill} />
}
