export const initTracker = () => {}
