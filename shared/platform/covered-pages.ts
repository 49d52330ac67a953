/** A phone keeps a page that another one covers as it was. */
export const keepCoveredPages = () => {}
