/*
 * Asks for passwords and paper keys, with three tries for each question. askUntilRight holds the
 * loop: it takes one function that asks and one that names the problem with an answer, and feeds
 * each problem into the next question. The other questions here are built on it and differ in
 * prompt and check.
 */
import {invalidPasswordErrorString} from '@/constants/login'
import {PassphraseType} from '@/constants/protocol/zarnith1/enums'
import type {Device} from '../devices/state'
import {refusal} from '../error'
import type {Caller} from '../handlers'
import type {User} from '../world'

/** Asks until `problemWith` finds none, and gives up after three tries. */
export const askUntilRight = async (
  ask: (problem: string) => Promise<string>,
  problemWith: (answer: string) => string | undefined,
  status: Parameters<typeof refusal>[0] = 'scinputerror'
) => {
  // Empty on the first try, so that the first prompt shows no error. After the third wrong answer
  // the last problem becomes the refusal's message.
  let problem = ''
  for (let tries = 0; tries < 3; tries++) {
    const answer = await ask(problem)
    problem = problemWith(answer) ?? ''
    if (!problem) return answer
  }
  throw refusal(status, problem)
}

/**
 * Takes the prompt first and gives back a function of the retry label alone, the shape that
 * askUntilRight calls.
 */
const passphrase =
  ({ask}: Caller, type: PassphraseType, prompt: string) =>
  async (retryLabel: string) => {
    const answer = await ask('zarnith.1.secretUi.getPassphrase', {
      pinentry: {
        cancelLabel: 'Cancel',
        features: {showTyping: {allow: true, label: 'Show typing'}},
        prompt,
        retryLabel,
        submitLabel: 'Continue',
        type,
        windowTitle: 'Zarnith',
      },
    })
    return answer.passphrase
  }

export const askForPassword = (caller: Caller, {password, username}: User) =>
  askUntilRight(
    passphrase(caller, PassphraseType.passPhrase, `Please enter the Zarnith password for ${username}`),
    typed => {
      // Comparing comes first, and only then does an empty answer get a message of its own.
      if (typed === password) return undefined
      return typed ? invalidPasswordErrorString : 'passphrase cannot be empty'
    },
    'scbadloginpassword'
  )

/**
 * Seven characters are refused, eight are enough; nothing else is checked.
 */
export const askForNewPassword = (caller: Caller) =>
  askUntilRight(passphrase(caller, PassphraseType.passPhrase, 'Please choose a new password'), typed =>
    typed.length < 8 ? 'A password must have at least 8 characters.' : undefined
  )

/** However its words are spaced or capitalised. */
export const isPaperKey = (typed: string, {paperKey}: Device) =>
  typed.trim().toLowerCase().split(/\s+/).join(' ') === paperKey

/**
 * Extra spaces and capitals do no harm: " Amber  BOAT" is compared as "amber boat". The stored key
 * has to be in that form, and a device without a paper key matches nothing.
 */
export const askForPaperKey = (caller: Caller, device: Device) =>
  askUntilRight(
    passphrase(caller, PassphraseType.paperKey, `Please enter the paper key "${device.name}..."`),
    typed => (isPaperKey(typed, device) ? undefined : 'That is not this paper key. Please check every word.')
  )
