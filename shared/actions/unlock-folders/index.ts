export const initUnlockFolders = () => {}
