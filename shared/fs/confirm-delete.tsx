/*
 * Asks before a path is deleted, then sends off the deletion and navigates back. From a row that
 * is one step, to the folder. From a screen it is two, since the screen below the question is
 * about the path itself.
 */
import {useRef} from 'react'
import {ConfirmModal} from '@/common-adapters'
import {createDeleteFile} from '@/constants/actions/fs'
import {createNavigateUp} from '@/constants/actions/route-tree'
import {defaultPath, getPathName} from '@/constants/fs/paths'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useColors} from '@/styles'
import {useDispatch} from '@/util/container'
import {withoutDirectionMarks} from '@/util/directions'
import {useNavigate} from '@/util/use-navigate'

/** Closes at once: a failure shows as a red bar in the folder. */
export const ReallyDeleteFile = ({route}: ScreenProps<'confirmDelete'>) => {
  const {mode, path} = route.params
  const colors = useColors()
  const dispatch = useDispatch()
  const {close} = useNavigate()
  // A ref changes at once, without waiting for a render. A second tap would otherwise delete again
  // and navigate up past the folder.
  const isConfirmed = useRef(false)
  const confirm = () => {
    if (isConfirmed.current) return
    isConfirmed.current = true
    // The default path is not deleted, but the question still closes.
    if (path !== defaultPath) dispatch(createDeleteFile({path}))
    dispatch(createNavigateUp())
    if (mode === 'screen') dispatch(createNavigateUp())
  }
  return (
    <ConfirmModal
      confirmText="Yes, delete"
      description="It will be deleted for everyone. This cannot be undone."
      icon="iconfont-trash"
      iconColor={colors.red}
      prompt={`Are you sure you want to delete "${withoutDirectionMarks(getPathName(path))}"?`}
      onCancel={close}
      onConfirm={confirm}
    />
  )
}
