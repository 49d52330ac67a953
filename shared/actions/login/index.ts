export const initLogin = () => {}
