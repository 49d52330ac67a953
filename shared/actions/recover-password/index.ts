export const initRecoverPassword = () => {}
