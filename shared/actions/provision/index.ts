export const initProvision = () => {}
