/** A phone keeps a page that another one covers as it was. */
export const keepCoveredPages = () => {}

/** For a view below another one, beside `aria-hidden`. On a phone nobody gets there anyway. */
export const covered = {}
