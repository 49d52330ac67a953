import {Button, type ButtonProps} from '../buttons/button'

/** The footer of a modal that has one button. */
export const footerWith = (button: ButtonProps) => ({content: <Button fullWidth {...button} />})
