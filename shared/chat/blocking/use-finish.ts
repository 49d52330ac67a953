import {useRef} from 'react'
import {createClearModals, createNavigateUp} from '@/constants/actions/route-tree'
import type {Action} from '@/util/action'
import {carryOut} from '@/util/carry-out'
import {useDispatch} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import {getPlace} from '@/util/place'
import {useDialogCall} from '@/util/use-dialog-call'
import type {wishesOf} from './choices'

/** Carries the choices out, also once the dialog has been left. The conversation goes last, and takes it along. */
export const useFinish = ({
  blockConversation,
  leaveTeam,
  reports,
  setBlocks,
}: ReturnType<typeof wishesOf>) => {
  const dispatch = useDispatch()
  /** A second try doesn't report anybody twice. */
  const reported = useRef(new Set<string>())
  const fulfil = (action?: Action) => action && carryOut(dispatch, () => action)
  const report = async (action: (typeof reports)[number]) => {
    if (reported.current.has(action.payload.username)) return
    await fulfil(action)
    reported.current.add(action.payload.username)
  }
  return useDialogCall(
    async () => {
      const {run} = getPlace()
      await Promise.all([fulfil(setBlocks), ...reports.map(report)])
      await run(() => fulfil(leaveTeam))
      if (blockConversation) run(() => dispatchAll(dispatch, [createClearModals(), blockConversation]))
    },
    () => {
      if (!blockConversation && !leaveTeam) dispatch(createNavigateUp())
    }
  )
}
