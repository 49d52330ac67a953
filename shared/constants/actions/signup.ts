import {action} from '@/util/action'

/** Begins a sign-up, perhaps with a name that the user has typed already. */
export const createRequestAutoInvite = action('signup:requestAutoInvite').withOptional<{username: string}>()
