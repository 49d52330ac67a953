export const initSearch = () => {}
