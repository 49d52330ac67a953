/** A browser leaves that to the computer. */
export const useScreenOn = () => {}
