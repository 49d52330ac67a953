import {type ReactNode, use, useState} from 'react'
import {Box} from '@/common-adapters'
import {MaxInputAreaContext} from '../max-input-area'

interface Props {
  children: ReactNode
  panels: ReactNode
}

/** Leaves a large input only the room that the panels above it don't take, so that its buttons stay in view. */
export const BelowPanels = ({children, panels}: Props) => {
  const room = use(MaxInputAreaContext)
  const [taken, setTaken] = useState(0)
  return (
    <>
      <Box onLayout={({nativeEvent}) => setTaken(nativeEvent.layout.height)}>{panels}</Box>
      <MaxInputAreaContext value={Math.max(room - taken, 0)}>{children}</MaxInputAreaContext>
    </>
  )
}
