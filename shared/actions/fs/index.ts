export const initFS = () => {}
