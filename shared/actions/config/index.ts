export const initConfig = () => {}
