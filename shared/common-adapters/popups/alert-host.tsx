/** Draws alerts where the system can't; a phone draws its own. */
export const AlertHost = () => null
