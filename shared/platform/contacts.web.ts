/*
 * Takes contacts and their permission from the simulated phone.
 */
import {ask, phone, readPermission, requestPermission} from './simulated-phone'

export const readContactsPermission = () => readPermission('contacts')

export const requestContactsPermission = () => requestPermission('contacts')

export const readContacts = async () => {
  // Comes first: if it rejects, no contacts are returned.
  await ask('readContacts')
  return phone.contacts
}
