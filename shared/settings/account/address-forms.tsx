import {useEffect, useState} from 'react'
import {
  createAddEmail,
  createAddPhoneNumber,
  createClearAddingEmail,
  createClearPhoneNumberAdd,
} from '@/constants/actions/settings'
import {useDepChangeEffect, useDispatch, useEvent, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'
import {useCleanSlate} from '../hooks'

/** What a frame needs of the form in it. The settings and the sign-up each have their own frame. */
export interface AddressForm {
  canContinue: boolean
  error: string
  onContinue: () => void
  waiting: boolean
}

export const useEmailForm = (onAdded: (email: string) => void) => {
  const dispatch = useDispatch()
  const {addedEmail, error} = useSelector(({settings}) => settings.email)
  const {submit: add, waiting} = useCall(createAddEmail)
  const [typed, setTyped] = useState('')
  const [searchable, setSearchable] = useState(true)
  const [submitted, setSubmitted] = useState('')
  const email = typed.trim()
  const finish = useEvent(onAdded)
  useCleanSlate(createClearAddingEmail)
  useEffect(() => {
    if (submitted && addedEmail === submitted) finish(submitted)
  }, [addedEmail, finish, submitted])
  useEffect(() => {
    if (error && email !== submitted) dispatch(createClearAddingEmail())
  }, [dispatch, email, error, submitted])
  const onContinue = () => {
    if (!email || waiting) return
    setSubmitted(email)
    add({email, searchable})
  }
  return {
    fields: {
      disabled: waiting,
      email: typed,
      onChangeEmail: setTyped,
      onChangeSearchable: setSearchable,
      onContinue,
      searchable,
    },
    form: {canContinue: !!email, error, onContinue, waiting},
  }
}

/** Leads on to the page that takes the number's code. */
export const usePhoneForm = (
  next: 'settingsVerifyPhone' | 'signupVerifyPhoneNumber',
  searchable: boolean
) => {
  const {open} = useNavigate()
  const {error, pendingVerification} = useSelector(({settings}) => settings.phoneNumbers)
  const {submit: add, waiting} = useCall(createAddPhoneNumber)
  const [phoneNumber, setPhoneNumber] = useState('')
  useCleanSlate(createClearPhoneNumberAdd)
  // Only a change leads on: what is pending at first is left over from an earlier try.
  const isAdded = !error && !!pendingVerification
  useDepChangeEffect(() => {
    if (isAdded) open(next)
  }, [isAdded])
  const onContinue = () => phoneNumber && add({phoneNumber, searchable})
  return {
    fields: {onChangeNumber: setPhoneNumber, onContinue, searchable},
    form: {canContinue: !!phoneNumber, error, onContinue, waiting},
  }
}
