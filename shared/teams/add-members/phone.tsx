import {PhoneInput, Text} from '@/common-adapters'
import {AddButton} from '../common/add-button'
import {Step} from '../common/step'
import {usePhoneNumberList} from '../common/use-phone-number-list'
import {useAddMembersWizard, useLookUp} from './use-wizard'

export const AddPhone = () => {
  const {teamID} = useAddMembersWizard()
  const {addPhoneNumber, phoneNumbers, removePhoneNumber, setPhoneNumber} = usePhoneNumberList()
  const {error, submit, waiting} = useLookUp('You must enter at least one valid phone number.', 'phoneLookup')
  const lookUp = () => submit({emails: '', phoneNumbers: phoneNumbers.map(({phoneNumber}) => phoneNumber)})
  return (
    <Step
      button={{disabled: phoneNumbers.some(({valid}) => !valid), label: 'Continue', onClick: lookUp, waiting}}
      error={error}
      teamID={teamID}
      title="Phone list"
    >
      <Text type="Body">Enter one or multiple phone numbers:</Text>
      {phoneNumbers.map(({key}, index) => (
        <PhoneInput
          key={key}
          autoFocus={index === 0}
          onChangeNumber={(number, valid) => setPhoneNumber(index, number, valid)}
          onClear={phoneNumbers.length > 1 ? () => removePhoneNumber(index) : undefined}
        />
      ))}
      <AddButton hint="Add a phone number" onClick={addPhoneNumber} />
    </Step>
  )
}
