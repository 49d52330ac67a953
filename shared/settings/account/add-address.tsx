/*
 * Provides the modals that add an email address or phone number, and the step that verifies a
 * number by its code. For adding, a form hook returns two halves: `fields` go to the body, and
 * `form` drives the frame they share, with its error and Continue button. Verifying takes no
 * number from its caller but reads the pending one from the store.
 */
import {type ReactNode, useEffect, useState} from 'react'
import {ErrorBanner, footerWith, HeaderLink, Modal} from '@/common-adapters'
import {createClearModals} from '@/constants/actions/route-tree'
import {
  createClearPhoneNumberAdd,
  createResendVerificationForPhoneNumber,
  createVerifyPhoneNumber,
} from '@/constants/actions/settings'
import {
  addPhoneNumberWaitingKey,
  resendVerificationForPhoneWaitingKey,
} from '@/constants/settings/waiting-keys'
import {globalMargins} from '@/styles'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'
import {type AddressForm, useEmailForm, usePhoneForm} from './address-forms'
import {EnterEmailBody, EnterPhoneNumberBody} from './bodies'
import {VerifyPhoneNumber} from './verify-phone-number'

interface AddModalProps extends AddressForm {
  children: ReactNode
  title: string
}

const AddModal = ({canContinue, children, error, onContinue, title, waiting}: AddModalProps) => {
  const {close} = useNavigate()
  return (
    <Modal
      banners={<ErrorBanner error={error} />}
      footer={footerWith({disabled: !canContinue, label: 'Continue', onClick: onContinue, waiting})}
      header={{
        leftButton: <HeaderLink label="Close" onClick={close} />,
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
  const {fields, form} = useEmailForm(() => dispatch(createClearModals()))
  return (
    <AddModal {...form} title="Add email address">
      <EnterEmailBody {...fields} />
    </AddModal>
  )
}

export const Phone = () => {
  // Kept here because both halves need it: the body changes it and the form hook takes it in.
  const [searchable, setSearchable] = useState(true)
  const {fields, form} = usePhoneForm('settingsVerifyPhone', searchable)
  return (
    <AddModal {...form} title="Add phone number">
      <EnterPhoneNumberBody {...fields} onChangeSearchable={setSearchable} />
    </AddModal>
  )
}

/**
 * The caller decides what Back does, while success always clears the modals.
 */
export const VerifyPendingNumber = ({onBack}: {onBack: () => void}) => {
  const dispatch = useDispatch()
  const {error, pendingVerification: phoneNumber} = useSelector(({settings}) => settings.phoneNumbers)
  // Adding the number counts too, so resending shows as waiting until neither request is running.
  const resendWaiting = useAnyWaiting(addPhoneNumberWaitingKey, resendVerificationForPhoneWaitingKey)
  const verify = useCall(createVerifyPhoneNumber, {onSuccess: () => dispatch(createClearModals())})
  // Has only a cleanup, so the pending number and its error are dropped from the store however the
  // screen is left, by Back or after success.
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
