import {Button} from '@/common-adapters'
import type {ButtonProps} from '@/common-adapters/buttons/button'

/** A small button with an icon, at the end of a row. */
export const RowButton = (props: Pick<ButtonProps, 'disabled' | 'hint' | 'icon' | 'onClick' | 'tooltip'>) => (
  <Button {...props} small mode="Secondary" type="Dim" />
)
