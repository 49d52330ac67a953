import type {Contact} from '@/platform/types'
import {validateNumber} from '@/util/phone-numbers'
import type {ImportedContact} from '../protocol/calls/settings-records'

/** Where the service keeps whether the user's address book is uploaded. */
export const importContactsConfigKey = (username: string) => `ui.importContacts.${username}`

/** Nothing for a text that can't be a number of that country. */
export const getE164 = (number: string, countryCode = '') => {
  const {e164, valid} = validateNumber(number, countryCode.toUpperCase())
  return valid ? e164 : undefined
}

/** Leaves out the contacts by which nobody could be found. */
export const nativeContactsToContacts = (
  contacts: ReadonlyArray<Contact>,
  countryCode: string
): ReadonlyArray<ImportedContact> =>
  contacts
    .map(({emails, name, phones}) => ({
      components: [
        ...phones.flatMap(({label, number}) => {
          const phoneNumber = getE164(number, countryCode)
          return phoneNumber ? [{label, phoneNumber}] : []
        }),
        ...emails.flatMap(({address, label}) => (address ? [{email: address, label}] : [])),
      ],
      name,
    }))
    .filter(({components}) => components.length)
