import {Button} from '@/common-adapters'
import type {ButtonProps} from '@/common-adapters/button'
import {globalMargins} from '@/styles'

/** The footer of a modal that has one button. */
export const footerWith = (button: ButtonProps) => ({
  content: <Button fullWidth {...button} />,
  style: {paddingVertical: globalMargins.xsmall},
})
