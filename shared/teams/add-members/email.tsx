import {useState} from 'react'
import {LabeledInput, Text} from '@/common-adapters'
import {Step} from '../common/step'
import {useAddMembersWizard, useLookUp} from './use-wizard'

export const AddEmail = () => {
  const {teamID} = useAddMembersWizard()
  const [emails, setEmails] = useState('')
  const {error, submit, waiting} = useLookUp(
    'You must enter at least one valid email address.',
    'emailLookup'
  )
  return (
    <Step
      button={{disabled: !emails, label: 'Continue', onClick: () => submit({emails}), waiting}}
      error={error}
      teamID={teamID}
      title="Email list"
    >
      <Text type="Body">Enter one or multiple email addresses:</Text>
      <LabeledInput
        autoFocus
        multiline
        autoCapitalize="none"
        hoverPlaceholder="Ex: ana@example.com, ben@example.org, etc."
        placeholder="Email addresses"
        rowsMax={8}
        rowsMin={3}
        value={emails}
        onChangeText={setEmails}
      />
      <Text type="BodySmall">Separate all addresses with commas.</Text>
    </Step>
  )
}
