import {useState} from 'react'
import {
  createAddEmail,
  createAddPhoneNumber,
  createClearAddingEmail,
  createClearPhoneNumberAdd,
} from '@/constants/actions/settings'
import {useDispatch, useSelector} from '@/util/container'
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
  const error = useSelector(({settings}) => settings.email.error)
  const [typed, setTyped] = useState('')
  const [searchable, setSearchable] = useState(true)
  const email = typed.trim()
  const {submit, waiting} = useCall(createAddEmail, {onSuccess: () => onAdded(email)})
  useCleanSlate(createClearAddingEmail)
  const onChangeEmail = (text: string) => {
    setTyped(text)
    if (error) dispatch(createClearAddingEmail())
  }
  const onContinue = () => {
    if (email) submit({email, searchable})
  }
  return {
    fields: {
      disabled: waiting,
      email: typed,
      onChangeEmail,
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
  const error = useSelector(({settings}) => settings.phoneNumbers.error)
  const {submit, waiting} = useCall(createAddPhoneNumber, {onSuccess: () => open(next)})
  const [phoneNumber, setPhoneNumber] = useState('')
  useCleanSlate(createClearPhoneNumberAdd)
  const onContinue = () => {
    if (phoneNumber) submit({phoneNumber, searchable})
  }
  return {
    fields: {disabled: waiting, onChangeNumber: setPhoneNumber, onContinue, searchable},
    form: {canContinue: !!phoneNumber, error, onContinue, waiting},
  }
}
