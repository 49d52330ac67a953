export const initNotifications = () => {}
