/** The least time between two scroll events of a list, in ms. With a longer one, Android may drop the last. */
export const scrollPause = 1
