export const initBrenik = () => {}
