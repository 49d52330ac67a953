import {useState} from 'react'
import {NewInput} from '@/common-adapters'
import {validateEmailAddress} from '@/util/email-address'
import {type AddressFieldProps, AddressForm, type AddressSearchProps} from './address-form'

const EmailField = ({onChange, onEnterKeyDown}: AddressFieldProps) => {
  const [text, setText] = useState('')
  const change = (typed: string) => {
    const address = typed.trim()
    setText(address)
    onChange(address, validateEmailAddress(address))
  }
  return (
    <NewInput
      autoFocus
      keyboardType="email-address"
      placeholder="Email address"
      textContentType="emailAddress"
      value={text}
      onChangeText={change}
      onEnterKeyDown={onEnterKeyDown}
    />
  )
}

export const EmailSearch = (props: AddressSearchProps) => (
  <AddressForm {...props} Field={EmailField} service="email" />
)
