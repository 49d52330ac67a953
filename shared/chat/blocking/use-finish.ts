import {useRef, useState} from 'react'
import {useStore} from 'react-redux'
import {createClearModals, createNavigateUp} from '@/constants/actions/route-tree'
import type {RootState} from '@/reducers'
import type {Action} from '@/util/action'
import {carryOut} from '@/util/carry-out'
import {useDialogCall} from '@/util/use-dialog-call'
import type {wishesOf} from './choices'

/** Carries the choices out. The conversation goes last, since the dialog goes with it. */
export const useFinish = ({
  blockConversation,
  leaveTeam,
  reports,
  setBlocks,
}: ReturnType<typeof wishesOf>) => {
  const {dispatch, getState} = useStore<RootState, Action>()
  const [uid] = useState(getState().config.uid)
  /** A second try doesn't report anybody twice. */
  const reported = useRef(new Set<string>())
  // An answer may come after a logout, and the next user is to leave nothing.
  const isSameUser = () => getState().config.uid === uid
  const fulfil = (action?: Action) => action && isSameUser() && carryOut(dispatch, () => action)
  const report = async (action: (typeof reports)[number]) => {
    if (reported.current.has(action.payload.username)) return
    await fulfil(action)
    reported.current.add(action.payload.username)
  }
  return useDialogCall(
    async () => {
      await Promise.all([fulfil(setBlocks), ...reports.map(report)])
      await fulfil(leaveTeam)
      if (!blockConversation || !isSameUser()) return
      dispatch(createClearModals())
      dispatch(blockConversation)
    },
    () => !blockConversation && !leaveTeam && dispatch(createNavigateUp())
  )
}
