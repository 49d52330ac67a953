import {compareNames} from '@/util/compare-names'
import {countryData} from '@/util/countries'

const first = ['US', 'CA', 'GB']

interface CountryChoice {
  label: string
  value: string
}

let choices: ReadonlyArray<CountryChoice> | undefined

/** All countries by name. Those that most people look for stand on top as well, where a "?" tells them apart. */
export const countryChoices = () => {
  choices ??= makeChoices()
  return choices
}

const makeChoices = () => {
  const countries = [...countryData().values()].sort((a, b) => compareNames(a.name, b.name))
  const choice = ({alpha2, pickerText}: (typeof countries)[number]) => ({label: pickerText, value: alpha2})
  return [
    ...first.flatMap(alpha2 => countries.filter(country => country.alpha2 === alpha2).map(choice)),
    ...countries.map(choice).map(({label, value}) => ({
      label,
      value: first.includes(value) ? `${value}?` : value,
    })),
  ]
}

export const countryOfChoice = (value: string) => value.replace('?', '')
