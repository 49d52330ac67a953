import {useEffect} from 'react'
import {
  createClearNewPassword,
  createLoadHasRandomPw,
  createOnChangeNewPassword,
  createOnChangeNewPasswordConfirm,
  createOnSubmitNewPassword,
  createOnUpdatePGPSettings,
} from '@/constants/actions/settings'
import {useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'
import {useCleanSlate} from '../hooks'
import {UpdatePassword} from './form'

export const UpdatePasswordContainer = () => {
  const randomPW = useSelector(({settings}) => !!settings.password.randomPW)
  return <ChangePassword hasRandomPW={randomPW} saveLabel={randomPW ? 'Create password' : 'Save'} />
}

interface ChangePasswordProps {
  hasRandomPW: boolean
  saveLabel: string
  thenSignOut?: boolean
}

export const ChangePassword = ({thenSignOut = false, ...form}: ChangePasswordProps) => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const {error, hasPGPKeyOnServer} = useSelector(({settings}) => settings.password)
  useCleanSlate(createClearNewPassword)
  useEffect(() => {
    dispatch(createLoadHasRandomPw())
    dispatch(createOnUpdatePGPSettings())
  }, [dispatch])

  const {submit, waiting} = useDialogCall((text: string) => {
    const password = new HiddenString(text)
    dispatch(createOnChangeNewPassword({password}))
    dispatch(createOnChangeNewPasswordConfirm({password}))
    return createOnSubmitNewPassword({thenSignOut})
  }, close)
  return (
    <UpdatePassword
      {...form}
      error={error}
      hasPGPKeyOnServer={hasPGPKeyOnServer}
      waitingForResponse={waiting}
      onCancel={close}
      onSave={submit}
    />
  )
}
