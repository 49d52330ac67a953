export const initSettings = () => {}
