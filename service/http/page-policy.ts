/** No page of another origin may show ours and have the user tap on it. */
export const pagePolicy = "frame-ancestors 'self'"

/**
 * For what anybody may have made, as a picture with scripts in it: in a tab of its own they would run as the client's.
 * The client's frames still reach into it, to give a text its looks.
 */
export const filePolicy = `${pagePolicy}; sandbox allow-same-origin`
