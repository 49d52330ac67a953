const nothing = () => {}

/** A browser scrolls to the end that its new rows make. */
export const useOnceDrawn = (_run: () => void) => nothing
