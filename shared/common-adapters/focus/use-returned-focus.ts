// A phone's screen reader finds its way back by itself.

export const findFocus = () => {}

export const useReturnedFocus = () => {}
