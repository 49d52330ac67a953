/** Whether an address leads to the service on this phone. Any other would tell a stranger who reads a text. */
export const isLocalURL = (url: string) =>
  /^https?:\/\/(?:127\.0\.0\.1|localhost)(?::\d+)?(?:[/?#]|$)/.test(url)
