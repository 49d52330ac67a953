export const initCrypto = () => {}
