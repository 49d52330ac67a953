/**
 * Does nothing when called: it registers no listeners and keeps no state.
 */
export const initAttachments = () => {}
