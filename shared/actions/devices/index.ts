export const initDevice = () => {}
