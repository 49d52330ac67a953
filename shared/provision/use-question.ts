import {waitingKey} from '@/constants/provision'
import type {Action} from '@/util/action'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'

/** For a page that answers a question of the service: why it is asked again, and one answer at a time. */
export const useQuestion = () => {
  const dispatch = useDispatch()
  const error = useSelector(({provision}) => provision.error.stringValue())
  const waiting = useAnyWaiting(waitingKey)
  const answer = (action: Action) => {
    if (!waiting) dispatch(action)
  }
  return {answer, error, waiting}
}
