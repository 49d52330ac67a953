import {createShowUser} from '@/constants/actions/tracker'

/** Checks a profile again, and leaves the user where they are by now. */
export const reloadProfile = (username: string) => createShowUser({asTracker: false, skipNav: true, username})
