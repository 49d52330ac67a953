import {useEffect} from 'react'
import {createRequestContactPermissions} from '@/constants/actions/settings'
import {getE164} from '@/constants/settings/contacts'
import {getDefaultCountryCode} from '@/engine/native-module'
import {readContacts} from '@/platform/contacts'
import {useDispatch, useSelector} from '@/util/container'
import {e164ToDisplay} from '@/util/phone-numbers'
import {neverThrowPromiseFunc} from '@/util/promises'
import {useLoad} from '@/util/use-load'
import {compareCodeUnits} from '@/util/words'

/** One number or one address of somebody in the address book. */
export interface ContactEntry {
  id: string
  name: string
  pictureUri?: string
  type: 'email' | 'phone'
  value: string
  valueFormatted?: string
}

const readEntries = async (countryCode?: string) => {
  const region = countryCode || ((await neverThrowPromiseFunc(getDefaultCountryCode)) ?? '')
  const contacts = (await readContacts()).flatMap(
    ({emails, id: owner, name, phones, pictureUri}): ContactEntry[] => [
      ...phones.flatMap(({id, number}) => {
        const value = getE164(number, region)
        return value
          ? {
              id: `${owner} phone ${id}`,
              name,
              pictureUri,
              type: 'phone' as const,
              value,
              valueFormatted: e164ToDisplay(value),
            }
          : []
      }),
      ...emails.flatMap(({address: value, id}) =>
        value ? {id: `${owner} email ${id}`, name, pictureUri, type: 'email' as const, value} : []
      ),
    ]
  )
  return {
    contacts: contacts.sort((a, b) => compareCodeUnits(a.name, b.name) || compareCodeUnits(a.value, b.value)),
    region,
  }
}

/** The address book, for which it asks the user if nobody has yet. */
export const useContacts = () => {
  const dispatch = useDispatch()
  const {permissionStatus, userCountryCode} = useSelector(({settings}) => settings.contacts)
  const isUndecided = permissionStatus === 'unknown' || permissionStatus === 'undetermined'
  const noAccessPermanent = permissionStatus === 'denied'
  useEffect(() => {
    if (isUndecided) dispatch(createRequestContactPermissions())
  }, [dispatch, isUndecided])
  const {data, error, loading} = useLoad(
    () => readEntries(userCountryCode),
    `${permissionStatus} ${userCountryCode}`,
    {onlyOnRequest: permissionStatus !== 'granted'}
  )
  return {
    contacts: data?.contacts ?? [],
    errorMessage: noAccessPermanent
      ? 'Zarnith does not have permission to access your contacts.'
      : error?.message,
    loading: loading || isUndecided,
    noAccessPermanent,
    region: data?.region ?? '',
  }
}
