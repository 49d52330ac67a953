import type {Wish} from './carry-out'
import {useCall} from './use-call'

/**
 * A dialog around a call: submit, wait, then close, or show the error and let the user try again.
 *
 *     const {error, submit, waiting} = useDialogCall(() => createDeleteTeam({teamID}), close)
 *
 * After a success the dialog is on its way out, and takes no second submit.
 */
export const useDialogCall = <Args extends ReadonlyArray<unknown>>(
  call: (...args: Args) => Wish,
  onSuccess: () => void
) => useCall(call, {onlyOnce: true, onSuccess})
