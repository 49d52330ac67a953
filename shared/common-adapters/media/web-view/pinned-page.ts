interface Page {
  isLoading: boolean
  isPinned: boolean
  url: string
}

/**
 * What becomes of a wish to leave the page: while it loads that is a redirect, and later a link that somebody has
 * pressed. A page may be another person's, so only ordinary links leave it.
 */
export const decide = (wish: string, {isLoading, isPinned, url}: Page) => {
  if (wish === url || (!isPinned && /^https?:/i.test(wish))) return 'load'
  return !isLoading && /^(https?|mailto):/i.test(wish) ? 'open' : 'refuse'
}
