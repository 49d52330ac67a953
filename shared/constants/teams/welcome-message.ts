import type {TeamWelcomeMessage} from './state'

const greeting = (cannotWrite: boolean) =>
  cannotWrite
    ? ':wave: Welcome to the team!'
    : ':wave: Welcome to the team! Say hi to everyone and introduce yourself.'

/** What new members read. Those who can't write aren't asked to. */
export const computeWelcomeMessageText = ({display, set}: TeamWelcomeMessage, cannotWrite: boolean) =>
  set ? display : greeting(cannotWrite)

/** The same, as it was written. */
export const computeWelcomeMessageTextRaw = ({raw, set}: TeamWelcomeMessage, cannotWrite: boolean) =>
  set ? raw : greeting(cannotWrite)
