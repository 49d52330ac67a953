/*
 * Starts a timer on mounting and draws nothing until it runs out. From then on the children stay
 * while this is mounted.
 */
import {type ReactNode, useEffect, useState} from 'react'
import {useTimeout} from '@/util/use-timers'

interface DelayedMountingProps {
  children?: ReactNode
  delay: number
}

/** Shows its children after `delay` ms. */
export const DelayedMounting = ({children, delay}: DelayedMountingProps) => {
  const [isOver, setIsOver] = useState(false)
  const start = useTimeout(() => setIsOver(true), delay)
  useEffect(start, [start])
  return isOver && children
}
