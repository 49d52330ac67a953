import {randomInt} from 'node:crypto'
import {refusal} from '../error'
import type {Caller} from '../handlers'
import type {World} from '../world'
import {askUntilRight} from './secrets'

/** What the other device shows, whichever it is. */
export const otherPhrase = 'amber boat cloud desk eagle fern glass honey iris'

const words = (
  'acorn anchor badge barrel basket cabin canal cedar dune ember fable flint grove harbor island jacket ' +
  'kettle lemon meadow nickel olive pepper quilt raven saddle timber tulip velvet walnut willow yarn zebra'
).split(' ')

export const randomWords = (count: number) =>
  Array.from({length: count}, () => words[randomInt(words.length)]).join(' ')

/** How long the person at the other device, whom nobody sees, takes to enter this phone's phrase. */
const readingTime = 8000

/** Ends when either device has the other's phrase. `isRead`: somebody enters ours over there. */
export const exchangePhrases = async (world: World, {ask, tell}: Caller, {isRead}: {isRead: boolean}) => {
  const phrase = randomWords(9)
  const typed = askUntilRight(
    async previousErr =>
      (await ask('zarnith.1.provisionUi.DisplayAndPromptSecret', {phrase, previousErr})).phrase,
    answer => (answer.toLowerCase() === otherPhrase ? undefined : 'That is not the code of the other device.')
  )
  const read = new Promise<void>(resolve => isRead && world.later(readingTime, resolve))
  await Promise.race([typed, read.then(() => world.server('zarnith.1.remote.readPhrase'))])
  tell('zarnith.1.provisionUi.DisplaySecretExchanged', undefined)
  await world.server('zarnith.1.remote.addDevice')
}

export const unknownDevice = () => refusal('scinputerror', 'The account has no such device.')
