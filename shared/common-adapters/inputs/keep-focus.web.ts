/** For a control beside a text field: a press on it leaves the focus in the field, as on a phone. */
export const keepFocus = {onMouseDown: (event: MouseEvent) => event.preventDefault()}

export const isOnButton = () => !!document.activeElement?.matches('button')
