export const initConversations = () => {}
