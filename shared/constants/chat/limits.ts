/** Messages to ask for when a thread opens, and when the user scrolls on. */
export const numMessagesOnInitialLoad = 20
export const numMessagesOnScrollback = 100

export const inboxSearchMaxTextMessages = 25
export const inboxSearchMaxTextResults = 50
export const inboxSearchMaxNameResults = 7
export const inboxSearchMaxUnreadNameResults = 5
