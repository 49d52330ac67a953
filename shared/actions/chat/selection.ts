export const initSelection = () => {}
