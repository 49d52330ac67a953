import {action} from '@/util/action'

/** Sent after a logout: every slice forgets what belonged to the user. */
export const createResetStore = action('common:resetStore')
