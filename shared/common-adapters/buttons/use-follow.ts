import {createChangeFollow} from '@/constants/actions/tracker'
import {getDetails} from '@/constants/tracker'
import {useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'

/** Follows somebody who has been checked, or ends that. The error belongs beside the button. */
export const useFollow = (username: string) => {
  const guiID = useSelector(root => getDetails(root, username).guiID)
  const {error, submit} = useCall((follow: boolean) => createChangeFollow({follow, guiID}))
  return {error: error?.message, follow: () => submit(true), unfollow: () => submit(false)}
}
