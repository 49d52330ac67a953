export const initGit = () => {}
