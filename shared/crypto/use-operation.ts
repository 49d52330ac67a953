import {type Operation, stringWaitingKey} from '@/constants/crypto/operations'
import {useAnyWaiting, useSelector} from '@/util/container'

export interface OperationProps {
  operation: Operation
}

export const useOperation = (operation: Operation) => useSelector(({crypto}) => crypto[operation])

/** While it is, nothing may change that the result is made for. */
export const useIsRunning = (operation: Operation) => {
  const isCalling = useAnyWaiting(stringWaitingKey(operation))
  return useSelector(({crypto}) => crypto[operation].inProgress) || isCalling
}
