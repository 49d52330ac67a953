export const initWallets = () => {}
