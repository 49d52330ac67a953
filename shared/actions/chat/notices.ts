export const initNotices = () => {}
