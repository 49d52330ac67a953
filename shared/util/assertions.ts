import {e164ToDisplay} from './phone-numbers'

/** How a name reads: somebody without an account goes by "[ann@x.org]@email" or "442079460123@phone". */
export const assertionToDisplay = (assertion: string) => {
  const address = /^\[(.+)\]@email$/.exec(assertion)?.[1]
  if (address) return address
  const digits = /^(\d+)@phone$/.exec(assertion)?.[1]
  return digits ? e164ToDisplay(`+${digits}`) : assertion
}

/** A user's own name counts without its case. That of an account elsewhere may not: "GraceH@hackernews". */
export const toUserKey = (assertion: string) =>
  /^\w+$/.test(assertion) ? assertion.toLowerCase() : assertion
