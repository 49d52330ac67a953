export const initReactions = () => {}
