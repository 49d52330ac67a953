import parsePhoneNumber, {AsYouType, isSupportedCountry, type PhoneNumber} from 'libphonenumber-js'

// The United States and their neighbours share the calling code 1; these codes are Canada's.
const canadianAreaCodes = new Set(
  (
    '204 226 236 249 250 289 306 343 365 403 416 418 431 437 438 450 506 514 519 548 ' +
    '579 581 587 604 613 639 647 672 705 709 778 780 782 807 819 825 867 873 902 905'
  ).split(' ')
)

export const areaCodeIsCanadian = (areaCode: string | number) => canadianAreaCodes.has(String(areaCode))

interface ValidatedNumber {
  /** Empty when the text is no number. */
  e164: string
  phoneNumber?: PhoneNumber
  /** It has a length that numbers of its country have. */
  valid: boolean
}

const supported = (region: string) => (isSupportedCountry(region) ? region : undefined)

/** The first digits of a number as people of the region write them. */
export const formatAsYouType = (digits: string, region: string) =>
  new AsYouType(supported(region)).input(digits)

/** The parts of a number that begins with "+", as far as they are there. */
export const splitInternational = (text: string) => {
  const reader = new AsYouType()
  reader.input(`+${text.replace(/\D/g, '')}`)
  return {
    callingCode: reader.getCallingCode(),
    country: reader.getCountry(),
    digits: reader.getNumber()?.nationalNumber ?? '',
  }
}

/** Without a region only numbers with a leading "+" can be read. */
export const validateNumber = (text: string, region = ''): ValidatedNumber => {
  const phoneNumber = parsePhoneNumber(text, supported(region))
  return phoneNumber
    ? {e164: phoneNumber.number, phoneNumber, valid: phoneNumber.isPossible()}
    : {e164: '', valid: false}
}

const withCallingCode = (phoneNumber: PhoneNumber) =>
  `+${phoneNumber.countryCallingCode} ${phoneNumber.formatNational()}`

/** A text that is no number comes back as it is. */
export const formatPhoneNumber = (text: string) => {
  const phoneNumber = parsePhoneNumber(text)
  return phoneNumber ? withCallingCode(phoneNumber) : text
}

/** Formats the first number in a text that may hold more than that. */
export const formatAnyPhoneNumbers = (text: string) =>
  text.replace(/\+?\d+/, digits => {
    const phoneNumber = parsePhoneNumber(digits)
    return phoneNumber?.isPossible() ? withCallingCode(phoneNumber) : digits
  })

export const formatPhoneNumberInternational = (text: string) => parsePhoneNumber(text)?.formatInternational()

/** A text that is no number comes back as it is. */
export const e164ToDisplay = (text: string) => {
  const phoneNumber = parsePhoneNumber(text)
  if (!phoneNumber) return text
  return phoneNumber.countryCallingCode === '1'
    ? withCallingCode(phoneNumber)
    : phoneNumber.formatInternational()
}
