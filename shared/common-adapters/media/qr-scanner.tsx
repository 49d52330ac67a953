import {type ReactNode, useEffect, useRef, useState} from 'react'
import {AppState, type StyleProp, type ViewStyle} from 'react-native'
import {BarcodeScanner, readCameraPermission, requestCameraPermission} from '@/platform/camera'
import type {Permission} from '@/platform/types'
import {styleSheetCreate} from '@/styles'
import {Box} from '../layout/box'

interface QRScannerProps {
  /** Shown when the camera may not be used. */
  notAuthorizedView?: ReactNode
  /** Gets the first code that the camera sees, and no other. */
  onBarCodeRead: (code: string) => void
  style?: StyleProp<ViewStyle>
}

export const QRScanner = ({notAuthorizedView, onBarCodeRead, style}: QRScannerProps) => {
  const styles = useStyles()
  const isAllowed = useCamera()
  const hasScanned = useRef(false)
  const scan = (code: string) => {
    if (hasScanned.current) return
    hasScanned.current = true
    onBarCodeRead(code)
  }
  if (isAllowed === false) return notAuthorizedView
  return <Box style={[styles.waiting, style]}>{isAllowed && <BarcodeScanner onScan={scan} />}</Box>
}

/** Asks for the camera, and tells whether it may be used once that is known. */
const useCamera = () => {
  const [isAllowed, setIsAllowed] = useState<boolean>()
  useEffect(() => {
    let isShown = true
    const follow = async (asking: Promise<Permission>) => {
      const answer = await asking.catch(() => 'denied')
      if (isShown) setIsAllowed(answer === 'granted')
    }
    follow(requestCameraPermission())
    // Whoever has refused it can only allow it in the phone's settings, and comes back from there.
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'active') follow(readCameraPermission())
    })
    return () => {
      isShown = false
      subscription.remove()
    }
  }, [])
  return isAllowed
}

const useStyles = styleSheetCreate(colors => ({waiting: {backgroundColor: colors.greyLight}}))
