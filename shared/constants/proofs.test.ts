/*
 * Checks how a proof's outcome follows from being found and its status, and how names are checked
 * and trimmed.
 */
import {checkUsername, outcomeOf} from './proofs'
import {ProofStatus} from './protocol/zarnith1/enums'

test.each([
  [true, ProofStatus.ok, 'verified'],
  [false, ProofStatus.ok, 'pending'],
  [false, undefined, 'pending'],
  [true, ProofStatus.pending, 'pending'],
  [true, ProofStatus.baseHardError, 'failed'],
])('found %s with status %s is %s', (found, status, outcome) => {
  expect(outcomeOf(found, status)).toBe(outcome)
})

// A legacy address has 25 to 34 characters after its first digit, so 24 and 35 fail just outside
// the range.
test.each([
  [`1${'a'.repeat(24)}`, false],
  [`1${'a'.repeat(25)}`, true],
  [`3${'a'.repeat(34)}`, true],
  [`3${'a'.repeat(35)}`, false],
  [`2${'a'.repeat(30)}`, false],
  [`1${'l'.repeat(30)}`, false],
  [`BC1${'Q'.repeat(20)}`, true],
  [`bc1${'b'.repeat(20)}`, false],
])('the Bitcoin address %s is valid: %s', (username, usernameValid) => {
  expect(checkUsername('btc', username)).toEqual({username, usernameValid})
})

// The scheme goes first; otherwise the cut at the first colon would leave just `https`.
test.each(['https://a.example:8080/x', 'a.example/x:y', 'a.example'])('of %s the host is kept', address => {
  expect(checkUsername('https', address).username).toBe('a.example')
})
