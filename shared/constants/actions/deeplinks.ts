import {action} from '@/util/action'

/** A link that the system hands to the app. */
export const createLink = action('deeplinks:link').with<{link: string}>()
/** A link of the app's own scheme, without that. */
export const createHandleZarnithLink = action('deeplinks:handleZarnithLink').with<{link: string}>()
/** What the screen for links that lead nowhere says. */
export const createSetZarnithLinkError = action('deeplinks:setZarnithLinkError').with<{error: string}>()
