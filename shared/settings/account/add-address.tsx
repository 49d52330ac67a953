import {type ReactNode, useEffect, useState} from 'react'
import {Banner, Button, Modal, Text} from '@/common-adapters'
import {createClearModals} from '@/constants/actions/route-tree'
import {
  createAddEmail,
  createAddPhoneNumber,
  createClearAddingEmail,
  createClearPhoneNumberAdd,
  createResendVerificationForPhoneNumber,
  createVerifyPhoneNumber,
} from '@/constants/actions/settings'
import {
  addPhoneNumberWaitingKey,
  resendVerificationForPhoneWaitingKey,
} from '@/constants/settings/waiting-keys'
import {globalMargins} from '@/styles'
import {useAnyWaiting, useDepChangeEffect, useDispatch, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {useSafeNavigation} from '@/util/use-safe-navigation'
import {useCleanSlate} from '../hooks'
import {EnterEmailBody, EnterPhoneNumberBody} from './bodies'
import {VerifyPhoneNumber} from './verify-phone-number'

interface AddModalProps {
  canContinue: boolean
  children: ReactNode
  error: string
  onContinue: () => void
  title: string
  waiting: boolean
}

const AddModal = ({canContinue, children, error, onContinue, title, waiting}: AddModalProps) => {
  const dispatch = useDispatch()
  const {safeNavigateUpPayload} = useSafeNavigation()
  return (
    <Modal
      banners={!!error && <Banner color="red">{error}</Banner>}
      footer={{
        content: (
          <Button fullWidth disabled={!canContinue} label="Continue" waiting={waiting} onClick={onContinue} />
        ),
      }}
      header={{
        leftButton: (
          <Text type="BodyBigLink" onClick={() => dispatch(safeNavigateUpPayload())}>
            Close
          </Text>
        ),
        title,
      }}
      scrollViewContainerStyle={body}
    >
      {children}
    </Modal>
  )
}

const body = {padding: globalMargins.small}

export const Email = () => {
  const dispatch = useDispatch()
  const {addedEmail, error} = useSelector(({settings}) => settings.email)
  const {submit: add, waiting} = useCall(createAddEmail)
  const [typed, setTyped] = useState('')
  const [searchable, setSearchable] = useState(true)
  const [submitted, setSubmitted] = useState('')
  const email = typed.trim()
  useCleanSlate(createClearAddingEmail)
  useEffect(() => {
    if (addedEmail === submitted) dispatch(createClearModals())
  }, [addedEmail, dispatch, submitted])
  useEffect(() => {
    if (error && email !== submitted) dispatch(createClearAddingEmail())
  }, [dispatch, email, error, submitted])
  const submit = () => {
    if (!email || waiting) return
    setSubmitted(email)
    add({email, searchable})
  }
  return (
    <AddModal
      canContinue={!!email}
      error={error}
      title="Add email address"
      waiting={waiting}
      onContinue={submit}
    >
      <EnterEmailBody
        email={typed}
        searchable={searchable}
        onChangeEmail={setTyped}
        onChangeSearchable={setSearchable}
        onContinue={submit}
      />
    </AddModal>
  )
}

/** For a page that adds a number, and leads on to the one that takes its code. */
export const useAddPhoneNumber = (next: 'settingsVerifyPhone' | 'signupVerifyPhoneNumber') => {
  const dispatch = useDispatch()
  const {safeNavigateAppendPayload} = useSafeNavigation()
  const {error, pendingVerification} = useSelector(({settings}) => settings.phoneNumbers)
  useCleanSlate(createClearPhoneNumberAdd)
  // Only a change leads on: what is pending at first is left over from an earlier try.
  const isAdded = !error && !!pendingVerification
  useDepChangeEffect(() => {
    if (isAdded) dispatch(safeNavigateAppendPayload({path: [next]}))
  }, [isAdded])
  const {submit: add, waiting} = useCall(createAddPhoneNumber)
  return {add, error, waiting}
}

export const Phone = () => {
  const {add, error, waiting} = useAddPhoneNumber('settingsVerifyPhone')
  const [phoneNumber, setPhoneNumber] = useState('')
  const [searchable, setSearchable] = useState(true)
  const submit = () => phoneNumber && add({phoneNumber, searchable})
  return (
    <AddModal
      canContinue={!!phoneNumber}
      error={error}
      title="Add phone number"
      waiting={waiting}
      onContinue={submit}
    >
      <EnterPhoneNumberBody
        searchable={searchable}
        onChangeNumber={setPhoneNumber}
        onChangeSearchable={setSearchable}
        onContinue={submit}
      />
    </AddModal>
  )
}

export const VerifyPendingNumber = ({onBack}: {onBack: () => void}) => {
  const dispatch = useDispatch()
  const {
    error,
    pendingVerification: phoneNumber,
    verificationState,
  } = useSelector(({settings}) => settings.phoneNumbers)
  const resendWaiting = useAnyWaiting(addPhoneNumberWaitingKey, resendVerificationForPhoneWaitingKey)
  const verify = useCall(createVerifyPhoneNumber)
  useEffect(() => {
    if (verificationState === 'success') dispatch(createClearModals())
  }, [dispatch, verificationState])
  useEffect(
    () => () => {
      dispatch(createClearPhoneNumberAdd())
    },
    [dispatch]
  )
  return (
    <VerifyPhoneNumber
      error={error}
      phoneNumber={phoneNumber}
      resendWaiting={resendWaiting}
      verifyWaiting={verify.waiting}
      onBack={onBack}
      onContinue={code => verify.submit({code, phoneNumber})}
      onResend={() => dispatch(createResendVerificationForPhoneNumber({phoneNumber}))}
    />
  )
}

export const VerifyPhone = () => {
  const dispatch = useDispatch()
  return <VerifyPendingNumber onBack={() => dispatch(createClearModals())} />
}
