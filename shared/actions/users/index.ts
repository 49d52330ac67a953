export const initUsers = () => {}
