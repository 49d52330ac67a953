/** For a control beside a text field. A phone moves the focus only when it is told to. */
export const keepFocus = {}

/** Whether a keyboard is on a button, which takes the focus along when it goes. */
export const isOnButton = () => false
