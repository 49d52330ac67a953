import {action} from '@/util/action'

/** A link that the system hands to the app. */
export const createLink = action('deeplinks:link').with<{link: string}>()
