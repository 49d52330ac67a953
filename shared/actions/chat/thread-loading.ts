export const initThreadLoading = () => {}
