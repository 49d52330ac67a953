export const initChat = () => {}
