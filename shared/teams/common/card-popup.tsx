import type {ReactNode} from 'react'
import {Box2, Button, MobilePopup, Text} from '@/common-adapters'
import {globalMargins} from '@/styles'

interface Props {
  children: ReactNode
  onClose: () => void
  title: string
}

/** A card with a title above what it says, and "Close" below. */
export const CardPopup = ({children, onClose, title}: Props) => (
  <MobilePopup onBack={onClose}>
    <Box2 direction="vertical" gap="small" style={{padding: globalMargins.small}}>
      <Text center type="Header">
        {title}
      </Text>
      {children}
      <Button fullWidth label="Close" type="Dim" onClick={onClose} />
    </Box2>
  </MobilePopup>
)
