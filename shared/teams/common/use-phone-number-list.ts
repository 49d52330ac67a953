/*
 * Keeps the form's rows in state and changes them through updater functions, so calls made in one
 * event build on each other.
 */
import {useState} from 'react'

interface Entry {
  key: number
  phoneNumber: string
  valid: boolean
}

/**
 * One above the last key, or 0 for an empty list: keys 0 and 2, left after removing the middle
 * row, give 3.
 */
const blankAfter = (entries: ReadonlyArray<Entry>): Entry => ({
  key: (entries.at(-1)?.key ?? -1) + 1,
  phoneNumber: '',
  valid: false,
})

/** The fields of a form that takes any number of phone numbers. */
export const usePhoneNumberList = () => {
  const [phoneNumbers, setEntries] = useState([blankAfter([])])
  return {
    addPhoneNumber: () => setEntries(entries => [...entries, blankAfter(entries)]),
    phoneNumbers,
    removePhoneNumber: (index: number) => setEntries(entries => entries.filter((_entry, at) => at !== index)),
    setPhoneNumber: (index: number, phoneNumber: string, valid: boolean) =>
      setEntries(entries =>
        entries.map((entry, at) => (at === index ? {...entry, phoneNumber, valid} : entry))
      ),
  }
}
