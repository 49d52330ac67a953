/** On a phone the focus is the screen reader's, which knows where it is. */
export const useFocusInView = (_isSmaller: boolean) => {}
