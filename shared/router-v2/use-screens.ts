import * as screens from './screens'

/** Each screen is loaded when it is first shown. */
export const useScreens = (): typeof screens | undefined => screens
