export const initInbox = () => {}
