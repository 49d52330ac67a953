export const initDeeplinks = () => {}
