import {e164ToDisplay} from '@/util/phone-numbers'

/** How people read "[carol@example.org]@email" and "15550100@phone". Other names stay as they are. */
export const assertionToDisplay = (assertion: string) => {
  const [, address, digits] = /^\[(.+)\]@email$|^(\d+)@phone$/.exec(assertion) ?? []
  return address ?? (digits ? e164ToDisplay(`+${digits}`) : assertion)
}
