import {useState} from 'react'
import type {WaitingKey} from '@/constants/waiting'
import {useAnyWaiting} from '@/util/container'
import {Button, type ButtonProps} from './button'

interface WithKey {
  /** Take no presses meanwhile, but show no spinner. */
  onlyDisable?: boolean
  waitingKey: WaitingKey
}

interface WithoutKey {
  onlyDisable?: never
  waitingKey?: undefined
}

export type WaitingButtonProps = Omit<ButtonProps, 'waiting'> & (WithKey | WithoutKey)

/** Waits while the service works under its key. Without a key it waits from the first press on, for good. */
export const WaitingButton = ({
  disabled,
  onClick,
  onlyDisable,
  waitingKey,
  ...button
}: WaitingButtonProps) => {
  const [pressed, setPressed] = useState(false)
  const waiting = useAnyWaiting(...[waitingKey ?? []].flat()) || pressed
  return (
    <Button
      {...button}
      disabled={disabled || (onlyDisable && waiting)}
      waiting={!onlyDisable && waiting}
      onClick={event => {
        if (!waitingKey) setPressed(true)
        onClick?.(event)
      }}
    />
  )
}
