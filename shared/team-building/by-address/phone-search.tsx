import {PhoneInput} from '@/common-adapters'
import {type AddressFieldProps, AddressForm, type AddressSearchProps} from './address-form'

const PhoneField = ({onChange, onEnterKeyDown}: AddressFieldProps) => (
  <PhoneInput autoFocus onChangeNumber={onChange} onEnterKeyDown={onEnterKeyDown} />
)

export const PhoneSearch = (props: AddressSearchProps) => (
  <AddressForm {...props} Field={PhoneField} service="phone" />
)
