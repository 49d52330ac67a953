export const initBots = () => {}
