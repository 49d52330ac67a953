export const initStoredSettings = () => {}
