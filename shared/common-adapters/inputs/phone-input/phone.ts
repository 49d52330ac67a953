import {codeToCountry, countryData} from '@/util/countries'
import {areaCodeIsCanadian, formatAsYouType, splitInternational} from '@/util/phone-numbers'

/** A number as it is being typed. */
export interface Phone {
  /** Its code of two letters; empty when the typed calling code belongs to none. */
  country: string
  /** The number as it shows, without the calling code. */
  formatted: string
  /** The digits of the calling code. */
  prefix: string
}

const digitsOf = (text: string) => text.replace(/\D/g, '')

/** Territories that share the code 1 have their area code in theirs ("+1 242"): it is typed with the number. */
const splitCallingCode = (country: string) => {
  const [prefix = '', areaCode = ''] = countryData().get(country)?.callingCode.slice(1).split(' ') ?? []
  return {areaCode, prefix}
}

const inCountry = (country: string, digits: string): Phone => ({
  country,
  formatted: digits && formatAsYouType(digits, country),
  prefix: splitCallingCode(country).prefix,
})

/** Begins a new number, unless the country is already chosen. */
export const chooseCountry = (phone: Phone | undefined, country: string): Phone =>
  phone?.country === country ? phone : inCountry(country, splitCallingCode(country).areaCode)

export const typePrefix = (phone: Phone, text: string): Phone => {
  const prefix = digitsOf(text)
  return {...chooseCountry(phone, codeToCountry().get(prefix) ?? ''), prefix}
}

/** The country that an area code below the calling code 1 belongs to. */
const countryOfAreaCode = (areaCode: string) =>
  codeToCountry().get(`1 ${areaCode}`) ?? (areaCodeIsCanadian(areaCode) ? 'CA' : 'US')

/** Whoever deletes a separator means the digit before it. */
const withoutSeparator = (shown: string, text: string) => {
  const isSeparatorGone = text.length < shown.length && digitsOf(text) === digitsOf(shown)
  if (!isSeparatorGone) return text
  const position = [...shown].findIndex((character, index) => character !== text[index])
  return digitsOf(text.slice(0, position)).slice(0, -1) + text.slice(position)
}

/** The most that any number has. */
const mostDigits = 15

/** A pasted number brings its own country. */
const typeInternational = (phone: Phone, text: string): Phone => {
  const {callingCode = digitsOf(text).slice(0, 3), country, digits} = splitInternational(text)
  if (!callingCode) return phone
  const chosen =
    country && countryData().has(country) ? chooseCountry(phone, country) : typePrefix(phone, callingCode)
  return typeNumber({...chosen, formatted: ''}, digits)
}

export const typeNumber = (phone: Phone, text: string): Phone => {
  if (/^\D*\+/.test(text)) return typeInternational(phone, text)
  const digits = digitsOf(withoutSeparator(phone.formatted, text)).slice(0, mostDigits)
  const hasAreaCode = phone.prefix === '1' && digits.length >= 3
  if (!phone.country) return phone
  return inCountry(hasAreaCode ? countryOfAreaCode(digits.slice(0, 3)) : phone.country, digits)
}

/** Where the caret belongs that stood at `caret` in `shown`, when `text` was typed there and became `formatted`. */
export const caretAfter = (shown: string, caret: number, text: string, formatted: string) => {
  const digitsBehind = digitsOf(text.slice(text.length - (shown.length - caret))).length
  const digits = [...formatted].flatMap((character, index) => (/\d/.test(character) ? index : []))
  return digitsBehind === 0 ? formatted.length : (digits.at(-digitsBehind) ?? 0)
}
