/*
 * Reads the phone's contacts and reshapes them into the app's own type, filling gaps so that
 * callers needn't deal with null.
 */
import {
  ContactField,
  Contact as ExpoContact,
  getPermissionsAsync,
  requestPermissionsAsync,
} from 'expo-contacts'
import type {Contact, Permission} from './types'

/**
 * Looks the status up without prompting the user.
 */
export const readContactsPermission = async (): Promise<Permission> => (await getPermissionsAsync()).status

export const requestContactsPermission = async (): Promise<Permission> =>
  (await requestPermissionsAsync()).status

export const readContacts = async (): Promise<ReadonlyArray<Contact>> => {
  // Only these details are requested, so a further one has to be added both here and in the
  // mapping below, where missing texts become empty and a missing picture becomes undefined.
  const contacts = await ExpoContact.getAllDetails([
    ContactField.EMAILS,
    ContactField.FULL_NAME,
    ContactField.PHONES,
    ContactField.THUMBNAIL,
  ])
  // What is missing comes as null, whatever the types say.
  return contacts.map(({emails, fullName, id, phones, thumbnail}) => ({
    emails: emails.map(({address, id, label}) => ({address: address ?? '', id, label: label ?? ''})),
    id,
    name: fullName ?? '',
    phones: phones.map(({id, label, number}) => ({id, label: label ?? '', number: number ?? ''})),
    pictureUri: thumbnail ?? undefined,
  }))
}
