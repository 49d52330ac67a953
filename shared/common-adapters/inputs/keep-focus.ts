/** For a control beside a text field. A phone moves the focus only when it is told to. */
export const keepFocus = {}
