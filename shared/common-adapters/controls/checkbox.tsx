/*
 * Shows a `Switch` with its label, and turns its press into a call with the value wanted. It keeps
 * no state: the caller has to pass the new `checked` back.
 */
import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {globalMargins} from '@/styles'
import {Switch} from './switch'

interface CheckboxProps {
  checked: boolean
  disabled?: boolean
  label?: string
  /** In place of `label`. */
  labelComponent?: ReactNode
  labelSubtitle?: string
  /**
   * Gets the opposite of `checked`. Without it the switch has no handler.
   */
  onCheck?: (checked: boolean) => void
  style?: StyleProp<ViewStyle>
}

/** A yes or no, which a phone shows as a switch. */
export const Checkbox = ({
  checked,
  disabled,
  label = '',
  labelComponent,
  labelSubtitle,
  onCheck,
  style,
}: CheckboxProps) => (
  <Switch
    align="left"
    disabled={disabled}
    label={labelComponent ?? label}
    labelSubtitle={labelSubtitle}
    on={checked}
    style={[apart, style]}
    onClick={onCheck && (() => onCheck(!checked))}
  />
)

const apart = {paddingVertical: globalMargins.xtiny}
