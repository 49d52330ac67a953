import {useEffect, useState} from 'react'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {createAddEmail, createClearAddingEmail} from '@/constants/actions/settings'
import {createSetJustSignedUpEmail} from '@/constants/actions/signup'
import {addEmailWaitingKey} from '@/constants/settings/waiting-keys'
import {noEmail} from '@/constants/signup'
import {useGoBack} from '@/login/use-go-back'
import {useAddPhoneNumber, VerifyPendingNumber} from '@/settings/account/add-address'
import {useCleanSlate} from '@/settings/hooks'
import {useAnyWaiting, useDispatch, useEvent, useSelector} from '@/util/container'
import {EnterEmail, EnterPhoneNumber} from './enter-address'

export const SignupPhoneNumber = () => {
  const dispatch = useDispatch()
  const {add, ...step} = useAddPhoneNumber('signupVerifyPhoneNumber')
  return (
    <EnterPhoneNumber
      {...step}
      onContinue={(phoneNumber, searchable) => add({phoneNumber, searchable})}
      onSkip={() => dispatch(createNavigateAppend({path: ['signupEnterEmail'], replace: true}))}
    />
  )
}

export const SignupVerifyPhoneNumber = () => <VerifyPendingNumber onBack={useGoBack()} />

export const SignupEmail = () => {
  const dispatch = useDispatch()
  const {addedEmail, error} = useSelector(({settings}) => settings.email)
  const wantsPushPrompt = useSelector(({push}) => push.showPushPrompt && !push.hasPermissions)
  const [submitted, setSubmitted] = useState('')
  useCleanSlate(createClearAddingEmail)
  const finish = useEvent((email: string) => {
    dispatch(createSetJustSignedUpEmail({email}))
    dispatch(
      wantsPushPrompt
        ? createNavigateAppend({path: ['settingsPushPrompt'], replace: true})
        : createClearModals()
    )
  })
  useEffect(() => {
    if (submitted && addedEmail === submitted) finish(submitted)
  }, [addedEmail, finish, submitted])
  return (
    <EnterEmail
      error={error}
      waiting={useAnyWaiting(addEmailWaitingKey)}
      onCreate={(email, searchable) => {
        setSubmitted(email)
        dispatch(createAddEmail({email, searchable}))
      }}
      onSkip={() => finish(noEmail)}
    />
  )
}
