/*
 * Stacks its children in a column with a grey bar, 4 wide, along the left and padding that keeps
 * them off it.
 */
import type {ReactNode} from 'react'
import {Box2} from '@/common-adapters'
import {globalMargins, styleSheetCreate} from '@/styles'

/** Set off by a bar on its left. */
export const Barred = ({children}: {children: ReactNode}) => (
  <Box2 direction="vertical" gap="xtiny" style={useStyles().barred}>
    {children}
  </Box2>
)

const useStyles = styleSheetCreate(colors => ({
  barred: {borderLeftColor: colors.grey, borderLeftWidth: 4, paddingLeft: globalMargins.tiny},
}))
