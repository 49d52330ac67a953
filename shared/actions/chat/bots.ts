export const initChatBots = () => {}
