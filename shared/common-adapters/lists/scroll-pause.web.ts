/** The browser lays out and paints a whole list for each change of its rows, so they change some at a time. */
export const scrollPause = 70
