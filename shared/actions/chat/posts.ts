export const initPosts = () => {}
