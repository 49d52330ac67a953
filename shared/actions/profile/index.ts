export const initProfile = () => {}
