/*
 * Reads the default country from the settings in the store, asks for it to be loaded as long as
 * there is none, and passes it on to the phone field with all other props.
 */
import {type ComponentProps, useEffect} from 'react'
import {createLoadDefaultPhoneNumberCountry} from '@/constants/actions/settings'
import {useDispatch, useSelector} from '@/util/container'
import {PhoneInput} from '.'

/** Begins with the country that the user seems to be in. */
export const ConnectedPhoneInput = (props: Omit<ComponentProps<typeof PhoneInput>, 'defaultCountry'>) => {
  const dispatch = useDispatch()
  const defaultCountry = useSelector(({settings}) => settings.phoneNumbers.defaultCountry)
  useEffect(() => {
    if (!defaultCountry) dispatch(createLoadDefaultPhoneNumberCountry())
  }, [defaultCountry, dispatch])
  return <PhoneInput {...props} defaultCountry={defaultCountry} />
}
