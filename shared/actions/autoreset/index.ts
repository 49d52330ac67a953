export const initAutoReset = () => {}
