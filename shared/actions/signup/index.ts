export const initSignup = () => {}
