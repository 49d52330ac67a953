/** A phone has no mouse. */
export const sidewaysWheel = {}
