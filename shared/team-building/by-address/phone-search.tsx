import {useEffect} from 'react'
import {PhoneInput} from '@/common-adapters'
import {createLoadDefaultPhoneNumberCountry} from '@/constants/actions/settings'
import {useDispatch, useSelector} from '@/util/container'
import {type AddressFieldProps, AddressForm, type AddressSearchProps} from './address-form'

const PhoneField = ({onChange, onEnterKeyDown}: AddressFieldProps) => {
  const dispatch = useDispatch()
  const defaultCountry = useSelector(({settings}) => settings.phoneNumbers.defaultCountry)
  useEffect(() => {
    if (!defaultCountry) dispatch(createLoadDefaultPhoneNumberCountry())
  }, [defaultCountry, dispatch])
  return (
    <PhoneInput
      autoFocus
      defaultCountry={defaultCountry}
      onChangeNumber={onChange}
      onEnterKeyDown={onEnterKeyDown}
    />
  )
}

export const PhoneSearch = (props: AddressSearchProps) => (
  <AddressForm {...props} Field={PhoneField} service="phone" />
)
