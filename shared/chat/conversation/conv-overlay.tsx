import {createContext, type ReactNode, use, useId} from 'react'
import {StyleSheet} from 'react-native'
import {Portal, PortalHost} from '@/common-adapters'
import {globalStyles} from '@/styles'

const HostName = createContext('convOverlay')

/** Lays a portal host over its children. Several conversations may lie on the stack, each with one of its own. */
export const ConvOverlay = ({children}: {children: ReactNode}) => {
  const name = `convOverlay${useId()}`
  return (
    <HostName value={name}>
      {children}
      <PortalHost name={name} style={styles.host} />
    </HostName>
  )
}

/** Draws over the thread and the input. */
export const ConvOverlayPortal = ({children}: {children: ReactNode}) => (
  <Portal hostName={use(HostName)}>{children}</Portal>
)

const styles = StyleSheet.create({host: {...globalStyles.fillAbsolute, pointerEvents: 'box-none'}})
