export const initPinentry = () => {}
