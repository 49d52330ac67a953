import {Camera, CameraView} from 'expo-camera'
import {StyleSheet} from 'react-native'
import type {Permission} from './types'

export const requestCameraPermission = async (): Promise<Permission> =>
  (await Camera.requestCameraPermissionsAsync()).status

/** Does not ask for it. */
export const readCameraPermission = async (): Promise<Permission> =>
  (await Camera.getCameraPermissionsAsync()).status

/** The live camera in place of its parent's content; tells every code that it sees. */
export const BarcodeScanner = ({onScan}: {onScan: (text: string) => void}) => (
  <CameraView
    barcodeScannerSettings={{barcodeTypes: ['qr']}}
    onBarcodeScanned={({data}) => onScan(data)}
    style={StyleSheet.absoluteFill}
  />
)
