import names from 'countries-list/minimal/countries.en.min.json'
import {
  type CountryCode,
  getCountries,
  getCountryCallingCode,
  getExampleNumber,
  Metadata,
} from 'libphonenumber-js'
import examples from 'libphonenumber-js/examples.mobile.json'
import metadata from 'libphonenumber-js/metadata.min.json'

interface CountryData {
  /** Its ISO 3166-1 code of two letters. */
  alpha2: string
  /** As "+49"; as "+1 684" where a territory shares the code 1. */
  callingCode: string
  emoji: string
  /** As ":flag-ad:". */
  emojiText: string
  /** A number of the country, as people there write it. */
  readonly example: string
  name: string
  pickerText: string
}

// They have numbers, but no code of their own in ISO 3166-1.
const islands: ReadonlySet<CountryCode> = new Set(['AC', 'TA'])

const areaCodes = Array.from({length: 800}, (_, index) => String(index + 200))

/** Most countries have one calling code to themselves; those that share the 1 have area codes of their own. */
const callingCodes = (country: CountryCode) => {
  const callingCode = getCountryCallingCode(country)
  if (callingCode !== '1') return [callingCode]
  const plan = new Metadata()
  plan.selectNumberingPlan(country)
  const leadingDigits = plan.numberingPlan?.leadingDigits()
  if (!leadingDigits) return [callingCode]
  const own = new RegExp(`^(?:${leadingDigits})$`)
  // The one that the example shows comes first.
  const first = examples[country]?.slice(0, 3)
  return areaCodes
    .filter(areaCode => own.test(areaCode))
    .sort((a, b) => Number(b === first) - Number(a === first))
    .map(areaCode => `${callingCode} ${areaCode}`)
}

const flag = (country: CountryCode) =>
  String.fromCodePoint(...Array.from(country, letter => 0x1f1e6 + letter.charCodeAt(0) - 65))

// The first flags among the emoji are named without the word.
const oldFlags: ReadonlySet<CountryCode> = new Set([
  'CN',
  'DE',
  'ES',
  'FR',
  'GB',
  'IT',
  'JP',
  'KR',
  'RU',
  'US',
])

const describe = (alpha2: CountryCode, callingCode: string): CountryData => {
  const emoji = flag(alpha2)
  const name = names[alpha2]
  return {
    alpha2,
    callingCode,
    emoji,
    emojiText: `:${oldFlags.has(alpha2) ? '' : 'flag-'}${alpha2.toLowerCase()}:`,
    // Formatting all of them takes longer than everything else here.
    get example() {
      return getExampleNumber(alpha2, examples)?.formatNational() ?? ''
    },
    name,
    pickerText: `${emoji} ${name} ${callingCode.replace(' ', '\u00a0')}`,
  }
}

interface Tables {
  countries: ReadonlyMap<string, CountryData>
  byCallingCode: ReadonlyMap<string, string>
}

const buildTables = (): Tables => {
  const countries = new Map<string, CountryData>()
  const byCallingCode = new Map<string, string>()
  for (const country of getCountries()) {
    if (islands.has(country)) continue
    const codes = callingCodes(country)
    countries.set(country, describe(country, `+${codes[0]}`))
    for (const code of codes) {
      // Of the countries that share a code the kit puts the main one first.
      const main = metadata.country_calling_codes[code]?.[0] ?? country
      if (main === country) byCallingCode.set(code, country)
    }
  }
  return {byCallingCode, countries}
}

let tables: Tables | undefined
const getTables = () => {
  tables ??= buildTables()
  return tables
}

/** All countries by their code of two letters. */
export const countryData = () => getTables().countries

/** The country of a calling code without its "+", such as "44" or "1 684". */
export const codeToCountry = () => getTables().byCallingCode
