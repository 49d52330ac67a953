import type {ReactNode} from 'react'

interface TabSceneProps {
  children: ReactNode
  /** Another tab is on view. */
  isHidden: boolean
}

/** A phone takes a hidden tab out of the window by itself. */
export const TabScene = ({children}: TabSceneProps) => children
