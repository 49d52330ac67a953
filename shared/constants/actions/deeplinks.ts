import {action} from '@/util/action'

/** A link that the system hands to the app. */
export const createLink = action('deeplinks:link').with<{link: string}>()
/** What the screen for links that lead nowhere says. */
export const createSetZarnithLinkError = action('deeplinks:setZarnithLinkError').with<{error: string}>()
