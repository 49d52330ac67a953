import type {ReactNode} from 'react'
import {globalStyles} from '@/styles'
import {Box2} from './box'

/** A browser keeps the page clear of the keyboard by itself. */
export const KeyboardAvoidingView2 = ({children}: {children?: ReactNode; extraOffset?: number}) => (
  <Box2 direction="vertical" pointerEvents="box-none" style={globalStyles.flexOne}>
    {children}
  </Box2>
)
